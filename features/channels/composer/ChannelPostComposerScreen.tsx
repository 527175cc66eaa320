import type { ChannelPostComposerParams } from "../routes";
import { EditPost } from "./EditPost";
import { NewPost } from "./NewPost";

/** Here the team writes a channel's news. */
export default function ChannelPostComposerScreen({ channelId, postId }: ChannelPostComposerParams) {
  return postId ? <EditPost channelId={channelId} postId={postId} /> : <NewPost channelId={channelId} />;
}
