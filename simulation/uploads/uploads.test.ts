import { days } from "../world/days";
import { uploads } from "./day";

days(uploads, [1]);
