/*
 * Switches the festivals between a feed and a calendar. The view and the day live in `choice`,
 * outside this component, and both are changed through `choice.change`. Only the selected view is
 * mounted, so whatever must survive a switch can't be kept inside a view.
 */
import { useTranslation } from "core/language/useTranslation";
import { Tabs } from "core/ui/Tabs";
import { StyleSheet, View } from "react-native";
import { CalendarView } from "./calendar/CalendarView";
import { FeedView } from "./feed/FeedView";
import type { FestivalChoice } from "./useFestivalChoice";

/**
 * Each value is also part of a translation key: "feed" becomes `ads.festivals.feedTab`. `as const`
 * keeps the literal types, so the tabs fit the type of the view.
 */
const views = ["feed", "calendar"] as const;

interface Props {
  choice: FestivalChoice;
  search: string;
  onClearSearch: () => void;
}

export function FestivalsSection({ choice, search, onClearSearch }: Props) {
  return (
    <>
      <FestivalViewSwitch mode={choice.view} onChange={(view) => choice.change({ view })} />
      {choice.view === "feed" ? (
        <FeedView choice={choice} search={search} onClearSearch={onClearSearch} />
      ) : (
        <CalendarView day={choice.day} onDay={(day) => choice.change({ day })} search={search} />
      )}
    </>
  );
}

interface SwitchProps {
  mode: FestivalChoice["view"];
  onChange: (view: FestivalChoice["view"]) => void;
}

function FestivalViewSwitch({ mode, onChange }: SwitchProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.views}>
      <Tabs tabs={views} value={mode} titleOf={(view) => t(`ads.festivals.${view}Tab`)} onChange={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  views: { paddingHorizontal: 16, paddingVertical: 8, width: "100%", maxWidth: 900, alignSelf: "center" },
});
