import { useLateCode } from "core/ui/useLateCode";
import { loadCode } from "platform/lazyCode";
import { useLastHeard } from "../lastHeard";
import { useNowPlaying } from "../nowPlaying";

const loadPlayer = async () => (await loadCode(() => import("./MiniPlayer"))).MiniPlayer;

interface Props {
  /** Out of sight: the screen on top has controls of its own. */
  isAway: boolean;
}

/** Where the mini player appears with the first sound, or with the one of the day before. */
export function MiniPlayerPlace({ isAway }: Props) {
  useLastHeard();
  const playing = useNowPlaying();
  return playing ? <Player playing={playing} isAway={isAway} /> : null;
}

function Player(props: Parameters<Awaited<ReturnType<typeof loadPlayer>>>[0]) {
  const MiniPlayer = useLateCode(loadPlayer, !props.isAway);
  return MiniPlayer ? <MiniPlayer {...props} /> : null;
}
