import { days } from "../world/days";
import { charity } from "./day";

days(charity, [1]);
