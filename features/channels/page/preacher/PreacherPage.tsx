import { ChannelPosts } from "../ChannelPosts";
import type { ChannelView } from "../ChannelView";
import { IntroCard } from "../IntroCard";

interface Props extends ChannelView {
  /** The section that the opener came for. */
  focusSection?: "seminars";
}

/** A channel as the page of its preacher. */
export function PreacherPage({ channel, role }: Props) {
  return <ChannelPosts channel={channel} role={role} header={<IntroCard channel={channel} />} />;
}
