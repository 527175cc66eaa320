export { datingService } from "./datingService";
