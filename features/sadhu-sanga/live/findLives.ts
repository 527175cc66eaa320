import type { Channel, ChannelLiveSession } from "features/channels";

/** A preacher who speaks now or will soon. */
export type Live = Channel & { currentLiveSession: ChannelLiveSession };

/** Those who speak now come first, then the later start. */
export function findLives(channels: Channel[], most: number): Live[] {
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
    .slice(0, most);
}

// Without a readable time NaN makes way for the ID.
const startOf = ({ currentLiveSession }: Live) => new Date(beginningOf(currentLiveSession)).getTime();

export const beginningOf = ({ startedAt, scheduledAt }: ChannelLiveSession): string =>
  startedAt || scheduledAt;
