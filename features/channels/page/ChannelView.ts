import type { Channel, ChannelRole } from "../channelRecords";

/** A channel as the user sees it, including optimistic changes of following. */
export interface ChannelView {
  channel: Channel;
  /** Undefined for readers who don't follow. */
  role?: ChannelRole;
}
