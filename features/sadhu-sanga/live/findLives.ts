import type { Channel, ChannelLiveSession } from "features/channels";

/** A channel with a current or planned broadcast. */
export type Live = Channel & { currentLiveSession: ChannelLiveSession };

/** Running broadcasts first, then by latest start. */
export function findLives(channels: Channel[], max: number): Live[] {
  const lives = channels.filter(
    (channel): channel is Live =>
      channel.currentLiveSession !== null && ["live", "scheduled"].includes(channel.liveStatus),
  );
  return lives
    .sort(
      (one, other) =>
        Number(other.liveStatus === "live") - Number(one.liveStatus === "live") ||
        startOf(other) - startOf(one) ||
        other.ID - one.ID,
    )
    .slice(0, max);
}

// An unreadable time is NaN, which falls through to comparing ids.
const startOf = ({ currentLiveSession }: Live) => new Date(beginningOf(currentLiveSession)).getTime();

export const beginningOf = ({ startedAt, scheduledAt }: ChannelLiveSession): string =>
  startedAt || scheduledAt;
