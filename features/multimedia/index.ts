export { type CircleScope, type VideoCircle, videoCirclesService } from "./circles/videoCirclesService";
