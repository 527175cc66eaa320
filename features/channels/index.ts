export { channelService } from "./channelService";
