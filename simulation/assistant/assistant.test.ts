import { days } from "../world/days";
import { assistant } from "./day";

days(assistant, [1]);
