/*
 * Loads the evidence of a project and lays it out as a grid of tiles in two columns. The read
 * result is cut to the number of tiles shown so far, and a button raises that number. Pressing a
 * tile stores its item in the wall's state, which mounts the full-screen preview until it is
 * closed. Paging happens on the device: the whole list comes with one request.
 */
import { getMediaUrl } from "core/api/media";
import { useTradition } from "core/godMode/useTradition";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { FillingPicture } from "core/ui/FillingPicture";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { ReadPart } from "core/ui/ReadPart";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import FileText from "lucide-react-native/icons/file-text";
import Play from "lucide-react-native/icons/play";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { charityKeys } from "../charityQueries";
import type { CharityEvidenceItem } from "../charityRecords";
import { charityService } from "../charityService";
import { gold } from "../SevaScreen";
import { EvidencePreview } from "./EvidencePreview";
import { getTypeIcon, nameType } from "./evidenceTypes";

/**
 * Number of tiles shown at first and added by each press. It is even, so a full step ends with a
 * complete row of two.
 */
const step = 12;

/** Photos, videos and receipts that document the organisation's work. */
export function EvidenceWall({ projectId }: { projectId: number }) {
  const { t } = useTranslation();
  const tradition = useTradition();
  // Counts tiles, not pages. With 30 items it goes 12, 24, 36; slice stops at the 30th, and the
  // button disappears because 30 > 36 is false.
  const [shown, setShown] = useState(step);
  const [opened, setOpened] = useState<CharityEvidenceItem>();
  // The key starts with the project's own key, so invalidating that also covers the evidence. The
  // tradition is sent with the request and therefore belongs in the key; without it, a change
  // would show the result cached for the previous value.
  const evidence = useRead({
    queryKey: [...charityKeys.project(useUserId(), projectId), "evidence", tradition],
    queryFn: () => charityService.getProjectEvidence(projectId, { math: tradition }),
  });
  const items = evidence.data ?? [];
  // Only a loaded, empty list counts as empty. Before loading and after a first failure data is
  // undefined, and the ReadPart below receives the query to deal with that. The early return has
  // to stay after the hooks, which must run in the same order on each render.
  if (evidence.data?.length === 0)
    return (
      <Empty
        icon={FileText}
        title={t("charity.evidence.emptyTitle")}
        body={t("charity.evidence.emptyText")}
      />
    );
  return (
    <ReadPart title={t("charity.evidence.title")} subtitle={t("charity.evidence.subtitle")} query={evidence}>
      <View style={styles.grid}>
        {items.slice(0, shown).map((item) => (
          <Tile key={item.id} item={item} onPress={() => setOpened(item)} />
        ))}
      </View>
      {items.length > shown ? (
        <Button kind="secondary" title={t("common.more")} onPress={() => setShown(shown + step)} />
      ) : null}
      {opened ? <EvidencePreview item={opened} onClose={() => setOpened(undefined)} /> : null}
    </ReadPart>
  );
}

/**
 * Prefers the thumbnail and falls back on the media itself when the thumbnail's address is empty.
 * The veil with the play sign marks videos, and an item without a title shows just its icon and
 * day.
 */
function Tile({ item, onPress }: { item: CharityEvidenceItem; onPress: () => void }) {
  const { find } = useTranslation();
  const { numericDay } = useFormat();
  const { colors } = useTheme();
  const { type, title, thumbnailUrl, mediaUrl, createdAt } = item;
  const Icon = getTypeIcon(type);
  const day = numericDay(createdAt);
  return (
    <Touchable
      onPress={onPress}
      style={[styles.tile, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <View style={styles.picture}>
        <FillingPicture address={getMediaUrl(thumbnailUrl || mediaUrl)} />
        {type === "video" ? (
          <View style={[StyleSheet.absoluteFill, styles.veil]}>
            <Play size={34} color="#FFFFFF" fill="#FFFFFF" />
          </View>
        ) : null}
      </View>
      <View style={styles.texts}>
        <View style={styles.facts}>
          <LabelledIcon name={nameType(type, find)}>
            <Icon size={15} color={gold} />
          </LabelledIcon>
          <Text kind="caption" tone="secondary">
            {day}
          </Text>
        </View>
        {title ? (
          <Text kind="label" lines={2}>
            {title}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
}

/**
 * Two tiles take 96.6% of the row and space-between turns the rest into the gap: in a grid 360
 * wide, two tiles of about 174 leave about 12, which matches rowGap. Wider tiles would soon wrap
 * into a single column.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 12 },
  tile: { width: "48.3%", borderRadius: 16, borderWidth: 1, overflow: "hidden" },
  picture: { aspectRatio: 4 / 3, backgroundColor: "#2A2A2A" },
  veil: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0, 0, 0, 0.3)" },
  texts: { padding: 10, gap: 4 },
  facts: { flexDirection: "row", alignItems: "center", gap: 6 },
});
