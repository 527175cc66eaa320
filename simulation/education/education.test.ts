import { days } from "../world/days";
import { education } from "./day";

days(education, [1]);
