/*
 * Shows four cards in two rows that lead to a broadcast, a seminar, a question form and the
 * schedule tab. The first three depend on data from the caller: with a target a press navigates to
 * it, and without one `tellEmpty` explains in a dialog that there is nothing yet. The schedule
 * card needs no data, so it just switches the tab. The cards' texts are found through the
 * feature's name.
 */
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { IconTile } from "core/ui/IconTile";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { Channel } from "features/channels";
import type { UpcomingSeminar } from "features/services";
import type { LucideIcon } from "lucide-react-native";
import CirclePlay from "lucide-react-native/icons/circle-play";
import Clock from "lucide-react-native/icons/clock";
import MapPin from "lucide-react-native/icons/map-pin";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { StyleSheet, View } from "react-native";
import { useOpenTab } from "../frame/SadhuSangaLayout";
import { askPreacher, openPreacher } from "./preacherLinks";

/**
 * These names are parts of translation keys: "qa" reads `qaTitle` and `qaSub`, and `qaEmpty` for
 * the dialog. Renaming one means renaming its translations too.
 */
type Feature = "live" | "seminars" | "qa" | "schedule";

/**
 * Each is undefined when the caller has nothing to offer. The card stays visible and pressable
 * then, so the layout keeps its two full rows.
 */
interface Props {
  live?: Channel;
  seminar?: UpcomingSeminar;
  preacher?: Channel;
}

/** Shortcuts to the first broadcast, seminar and preacher, and to the schedule. */
export function Features({ live, seminar, preacher }: Props) {
  const { t } = useTranslation();
  // A hook, so it is called here during the render and its result is used later by the press
  // handler.
  const openTab = useOpenTab();
  return (
    <View style={styles.features}>
      <Text kind="heading">{t("portal.sadhuSangaHub.features.title")}</Text>
      <View style={styles.row}>
        <FeatureCard
          feature="live"
          icon={CirclePlay}
          onPress={() => (live ? openPreacher(live) : tellEmpty("live"))}
        />
        <FeatureCard
          feature="seminars"
          icon={MapPin}
          onPress={() =>
            seminar ? open("ServiceDetail", { serviceId: seminar.service.id }) : tellEmpty("seminars")
          }
        />
      </View>
      <View style={styles.row}>
        <FeatureCard
          feature="qa"
          icon={MessageCircle}
          onPress={() => (preacher ? askPreacher(preacher) : tellEmpty("qa"))}
        />
        <FeatureCard feature="schedule" icon={Clock} onPress={() => openTab("schedule")} />
      </View>
    </View>
  );
}

/**
 * Runs in a press handler, where hooks can't be called, so the translation comes from
 * `getTranslation`. "schedule" is excluded because its card has a destination in each case and
 * asks for no `Empty` text.
 */
function tellEmpty(feature: Exclude<Feature, "schedule">) {
  const { t } = getTranslation();
  void dialog.alert({
    title: t(`portal.sadhuSangaHub.features.${feature}Title`),
    message: t(`portal.sadhuSangaHub.features.${feature}Empty`),
  });
}

interface CardProps {
  feature: Feature;
  icon: LucideIcon;
  onPress: () => void;
}

/**
 * `flex: 1` gives the two cards of a row the same width, whatever the length of their texts.
 */
function FeatureCard({ feature, icon, onPress }: CardProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const title = t(`portal.sadhuSangaHub.features.${feature}Title`);
  const text = t(`portal.sadhuSangaHub.features.${feature}Sub`);
  return (
    <Touchable
      onPress={onPress}
      style={[styles.card, { backgroundColor: colors.surfaceElevated, borderColor: colors.border }]}
    >
      <IconTile icon={icon} size={38} />
      <Text kind="strong" lines={2}>
        {title}
      </Text>
      <Text kind="caption" tone="secondary" lines={3}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  features: { gap: 10 },
  row: { flexDirection: "row", gap: 10 },
  card: { flex: 1, borderRadius: 18, borderWidth: StyleSheet.hairlineWidth, padding: 14, gap: 4 },
});
