/*
 * Lists broadcasts as cards under a title, or a text when there are none. One `useWatchLive`
 * serves the whole list, so the cards share the state of joining.
 */
import { useTranslation } from "core/language/useTranslation";
import { ReadPart } from "core/ui/ReadPart";
import type { Live } from "../live/findLives";
import { LiveCard } from "../live/LiveCard";
import { useWatchLive } from "../live/useWatchLive";
import type { useDirectory } from "./useDirectory";

interface Props {
  /**
   * Supplies the reading state for `ReadPart`, while `lives` holds what the caller picked out
   * beforehand.
   */
  query: ReturnType<typeof useDirectory>["directory"];
  lives: Live[];
}

/** Current and upcoming broadcasts. */
export function Lives({ query, lives }: Props) {
  const { t } = useTranslation();
  const watching = useWatchLive();
  return (
    <ReadPart
      title={t("portal.sadhuSangaHub.live.title")}
      query={query}
      empty={lives.length === 0 ? t("portal.sadhuSangaHub.live.empty") : undefined}
    >
      {lives.map((live) => (
        <LiveCard key={live.ID} live={live} {...watching} />
      ))}
    </ReadPart>
  );
}
