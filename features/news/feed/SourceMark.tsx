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
  /** Of the mark when it is set, and when it isn't. */
  colors: [string, string];
  ground?: string;
}

/** Keeps a source among the favourites, or follows it. All its news show the same. */
export function SourceMark({ mark, sourceId, sourceName, colors: [on, off], ground }: Props) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const marked = markedQuery(useUserId(), mark);
  const { data: sources } = useRead(marked);
  const isMarked = sources?.includes(sourceId) === true;

  const show = async (isNowMarked: boolean) => {
    // An answer that was asked for before would bring the old list back.
    await cache.cancelQueries({ queryKey: marked.queryKey });
    cache.setQueryData(marked.queryKey, (all = []) => {
      const others = all.filter((source) => source !== sourceId);
      return isNowMarked ? [...others, sourceId] : others;
    });
  };
  const toggle = useAction(
    async () => {
      await show(!isMarked);
      await newsService.setMarked(mark, sourceId, !isMarked);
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
