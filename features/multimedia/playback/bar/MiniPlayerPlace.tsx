import { useLateCode } from "core/ui/useLateCode";
import { loadCode } from "platform/lazyCode";
import { useNowPlaying } from "../nowPlaying";

const loadPlayer = async () => (await loadCode(() => import("./MiniPlayer"))).MiniPlayer;

interface Props {
  /** Out of sight: the screen on top has controls of its own. */
  isAway: boolean;
}

/** Where the mini player appears with the first sound. */
export function MiniPlayerPlace({ isAway }: Props) {
  const playing = useNowPlaying();
  return playing ? <Player playing={playing} isAway={isAway} /> : null;
}

function Player(props: Parameters<Awaited<ReturnType<typeof loadPlayer>>>[0]) {
  const MiniPlayer = useLateCode(loadPlayer, props.isAway);
  return MiniPlayer ? <MiniPlayer {...props} /> : null;
}
