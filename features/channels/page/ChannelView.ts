import type { Channel, ChannelRole } from "../channelRecords";

/** A channel as this person sees it, with whatever they have just changed about following it. */
export interface ChannelView {
  channel: Channel;
  /** Readers who don't follow have none. */
  role?: ChannelRole;
}
