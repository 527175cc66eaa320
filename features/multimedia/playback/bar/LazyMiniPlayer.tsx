import { useLazyComponent } from "core/ui/useLazyComponent";
import { loadCode } from "platform/lazyCode";
import { useLastHeard } from "../lastHeard";
import { useNowPlaying } from "../nowPlaying";

const loadPlayer = async () => (await loadCode(() => import("./MiniPlayer"))).MiniPlayer;

interface Props {
  /** Hidden while the top screen has its own player controls. */
  isAway: boolean;
}

/** Loads the mini player when the first sound starts, or for the one from the previous session. */
export function LazyMiniPlayer({ isAway }: Props) {
  useLastHeard();
  const playing = useNowPlaying();
  return playing ? <Player playing={playing} isAway={isAway} /> : null;
}

function Player(props: Parameters<Awaited<ReturnType<typeof loadPlayer>>>[0]) {
  const MiniPlayer = useLazyComponent(loadPlayer, !props.isAway);
  return MiniPlayer ? <MiniPlayer {...props} /> : null;
}
