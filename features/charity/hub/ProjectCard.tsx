/*
 * Shows a project in the hub's list with its cover, organisation, title, progress, an example of
 * its impact and a donate button. The card decides once whether donations are paused and uses that
 * for its opacity, the badge and the button. Opening and donating are left to the callbacks of the
 * parent. The smaller components derive their figures through the helpers in fundraising.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { FillingPicture } from "core/ui/FillingPicture";
import { ProgressBar } from "core/ui/ProgressBar";
import { Text } from "core/ui/Text";
import { CardName, Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CharityProject } from "../charityRecords";
import { isPaused, nameUnit, progressOf } from "../fundraising";
import { gold, goldGradient, green } from "../SevaScreen";

interface Props {
  project: CharityProject;
  onOpen: () => void;
  onDonate: () => void;
}

export function ProjectCard({ project, onOpen, onDonate }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // A project without a report date isn't paused, because an empty date never compares as earlier
  // than now.
  const isWaiting = isPaused(project, useNow());
  // The donate button lies outside the touchable area that opens the project, so pressing it
  // doesn't open the details as well. While paused, a disabled button takes its place and the card
  // keeps its layout.
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: colors.surface, borderColor: colors.border },
        isWaiting && styles.paused,
      ]}
    >
      <Touchable onPress={onOpen}>
        <Cover project={project} isWaiting={isWaiting} />
        <View style={styles.texts}>
          <Text kind="caption" lines={1} style={styles.organization}>
            {project.organization.name || t("charity.hub.organization")}
          </Text>
          <Text kind="title" lines={3} style={styles.title}>
            {project.title || t("charity.hub.untitled")}
          </Text>
          <Raised project={project} />
          <Impact project={project} />
        </View>
      </Touchable>
      <CardName value={project.title}>
        <View style={styles.action}>
          {isWaiting ? (
            <Button
              kind="secondary"
              title={t("charity.hub.fundraisingPaused")}
              onPress={onDonate}
              disabled
              style={styles.idle}
            />
          ) : (
            <Button title={t("charity.hub.donate")} gradient={goldGradient} onPress={onDonate} />
          )}
        </View>
      </CardName>
    </View>
  );
}

function Cover({ project, isWaiting }: { project: CharityProject; isWaiting: boolean }) {
  const { t } = useTranslation();
  // A cover address made up of spaces counts as missing and leads to the placeholder text.
  const { coverUrl, isUrgent } = project;
  // There is room for one badge, and a pause takes precedence: a project that is both urgent and
  // waiting for a report shows "paused". The badge comes after the picture, so it is drawn on top
  // of it.
  return (
    <View style={styles.cover}>
      {coverUrl.trim() ? (
        <FillingPicture address={getMediaUrl(coverUrl)} />
      ) : (
        <Text kind="display" style={styles.placeholder}>
          {t("charity.hub.placeholder")}
        </Text>
      )}
      {isWaiting || isUrgent ? (
        <Text kind="caption" style={[styles.badge, isWaiting ? styles.waiting : styles.urgent]}>
          {t(isWaiting ? "charity.hub.paused" : "charity.hub.urgent")}
        </Text>
      ) : null}
    </View>
  );
}

function Raised({ project }: { project: CharityProject }) {
  const { amount, number } = useFormat();
  // The share is capped at 1, but the sums aren't. With 300 raised of 200, the bar is full and the
  // label says 100%, while the text still shows 300 / 200. Without a goal the share is 0 and the
  // goal is left out of the text. The label is rounded, so 999 of 1000 already reads 100%.
  const progress = progressOf(project);
  return (
    <View style={styles.raised}>
      <ProgressBar progress={progress} color={green} />
      <View style={styles.sums}>
        <Text kind="strong">
          {amount(project.raisedAmount)}
          {project.goalAmount > 0 ? (
            <Text kind="label" tone="secondary">{` / ${number(project.goalAmount)}`}</Text>
          ) : null}
        </Text>
        <Text kind="strong">{`${Math.round(progress * 100)}%`}</Text>
      </View>
    </View>
  );
}

function Impact({ project: { impactMetrics } }: { project: CharityProject }) {
  const { t, language } = useTranslation();
  const { amount } = useFormat();
  // The card has room for one example, so the first metric is used and the order of the list
  // matters. An empty list gives undefined, and the line is omitted.
  const [first] = impactMetrics;
  if (!first) return null;
  // The unit's name follows the app's language and falls back to English: with an empty labelHi, a
  // Hindi reader sees labelEn.
  const values = { amount: amount(first.unitCost), unit: nameUnit(first, language) };
  return (
    <Text kind="caption" style={styles.impact}>
      {`${first.icon} ${t("charity.hub.unit", values)}`}
    </Text>
  );
}

/**
 * Clipping on the card gives the cover rounded corners at the top. The cover's fixed ratio
 * reserves its height before a picture has loaded, at 180 for a width of 320, so the texts below
 * don't jump. The badge is positioned absolutely and takes no space from the picture, and its
 * maximum width keeps long translations inside the cover.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, borderWidth: 1, overflow: "hidden" },
  paused: { opacity: 0.8 },
  cover: {
    aspectRatio: 16 / 9,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#2A2A2A",
  },
  placeholder: { color: "#777777", letterSpacing: 6 },
  badge: {
    position: "absolute",
    top: 12,
    right: 12,
    maxWidth: "80%",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 8,
    overflow: "hidden",
    fontWeight: "700",
    fontSize: 12,
  },
  urgent: { color: "#FFFFFF", backgroundColor: "#D92D2D" },
  waiting: { color: "#1A1200", backgroundColor: "#FFA000" },
  texts: { padding: 16, paddingBottom: 12, gap: 6 },
  organization: { color: gold, textTransform: "uppercase", letterSpacing: 0.6, fontSize: 12 },
  title: { fontSize: 20, lineHeight: 27 },
  raised: { gap: 6, marginTop: 6 },
  sums: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 12 },
  impact: {
    alignSelf: "flex-start",
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 10,
    overflow: "hidden",
    backgroundColor: "rgba(255, 215, 0, 0.12)",
  },
  idle: { backgroundColor: "#444444", opacity: 0.65 },
  action: { paddingHorizontal: 16, paddingBottom: 16 },
});
