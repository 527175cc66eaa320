import type { ChannelMember } from "../channelRecords";

const ranks = ["owner", "admin", "editor", "subscriber"];
const names = new Intl.Collator("ru");

export const nameMember = ({ userId, userInfo }: ChannelMember): string =>
  userInfo.spiritualName.trim() || userInfo.karmicName.trim() || `User #${userId}`;

function rank({ role }: ChannelMember): number {
  const place = ranks.indexOf(role);
  return place < 0 ? ranks.length : place;
}

/** By rank, then by name. */
export const sortTeam = (members: ChannelMember[]): ChannelMember[] =>
  members.toSorted(
    (one, other) =>
      rank(one) - rank(other) ||
      names.compare(nameMember(one).toLowerCase(), nameMember(other).toLowerCase()),
  );
