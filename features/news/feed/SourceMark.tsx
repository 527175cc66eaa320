/*
 * Switches one mark of a source on or off. The ids of the marked sources are cached per user and
 * mark, and each button reads that shared list, so a tap on one card updates the other cards of
 * the source. A tap changes the cache before the request is sent, and a failure puts the earlier
 * state back.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Touchable } from "core/ui/Touchable";
import Bell from "lucide-react-native/icons/bell";
import BellOff from "lucide-react-native/icons/bell-off";
import Star from "lucide-react-native/icons/star";
import { StyleSheet } from "react-native";
import { markedQuery } from "../newsQueries";
import { type Mark, newsService } from "../newsService";

interface Props {
  mark: Mark;
  sourceId: number;
  sourceName: string;
  /** Colours of the active and the inactive state. */
  colors: [string, string];
  ground?: string;
}

/** Toggles a source as a favourite or a subscription. The state is shared by all items of the source. */
export function SourceMark({ mark, sourceId, sourceName, colors: [on, off], ground }: Props) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const marked = markedQuery(useUserId(), mark);
  const { data: sources } = useRead(marked);
  // False while the list is loading, but the button is disabled then, so a tap can't start from an
  // unknown state.
  const isMarked = sources?.includes(sourceId) === true;

  const show = async (isNowMarked: boolean) => {
    // A response that is under way could overwrite the change.
    await cache.cancelQueries({ queryKey: marked.queryKey });
    cache.setQueryData(marked.queryKey, (all = []) => {
      // Removing the id first makes repeated calls harmless: [3, 7] with source 7 marked stays [3,
      // 7], without a second 7. Editing the current list also keeps changes made to other sources
      // meanwhile.
      const others = all.filter((source) => source !== sourceId);
      return isNowMarked ? [...others, sourceId] : others;
    });
  };
  const toggle = useAction(
    async () => {
      await show(!isMarked);
      await newsService.setMarked(mark, sourceId, !isMarked);
      // A read that ended during the request may have restored the old list, so the change is
      // written again.
      await show(!isMarked);
    },
    { onFailure: () => void show(isMarked) },
  );

  const Icon = mark === "favorite" ? Star : isMarked ? Bell : BellOff;
  const color = isMarked ? on : off;
  return (
    <Touchable
      label={`${t(mark === "favorite" ? "news.favorite" : "news.subscribe")}, ${sourceName}`}
      role="switch"
      selected={isMarked}
      disabled={sources === undefined}
      busy={toggle.isRunning}
      onPress={toggle.run}
      style={[styles.mark, { backgroundColor: ground }]}
    >
      <Icon size={20} color={color} fill={mark === "favorite" && isMarked ? color : "none"} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  mark: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
