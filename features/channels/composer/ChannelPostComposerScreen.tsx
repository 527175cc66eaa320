import type { ChannelPostComposerParams } from "../routes";
import { EditPost } from "./EditPost";
import { NewPost } from "./NewPost";

/** Editor for a new or an existing channel post. */
export default function ChannelPostComposerScreen({ channelId, postId }: ChannelPostComposerParams) {
  return postId ? <EditPost channelId={channelId} postId={postId} /> : <NewPost channelId={channelId} />;
}
