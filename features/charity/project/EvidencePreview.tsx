/*
 * Shows one piece of evidence in a viewer: a square for the picture or film above, and a scrolling
 * area with its type, day, title and description below. The item comes in ready from the caller,
 * so nothing is fetched or kept here. The type decides the icon, the name and whether a film is
 * played. Closing is left to the caller through onClose.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { column } from "core/ui/column";
import { Text } from "core/ui/Text";
import { Viewer } from "core/ui/Viewer";
import { ZoomView } from "core/ui/ZoomView";
import { Image } from "expo-image";
import { FilmView } from "platform/FilmView";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CharityEvidenceItem } from "../charityRecords";
import { gold } from "../SevaScreen";
import { getTypeIcon, nameType } from "./evidenceTypes";

interface Props {
  item: CharityEvidenceItem;
  onClose: () => void;
}

/** Full-screen view of a picture or video. Zoomable, so that the small print of a receipt is readable. */
export function EvidencePreview({ item, onClose }: Props) {
  const { find } = useTranslation();
  const { numericDay } = useFormat();
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { type, title, description, createdAt } = item;
  const address = getMediaUrl(item.mediaUrl);
  // Empty for an unknown type, so the labels below use the title first and fall back on this name.
  const name = nameType(type, find);
  const Icon = getTypeIcon(type);
  // The square is as wide as the window but takes at most 60% of its height, which leaves room for
  // the texts. A window of 400 by 800 gives min(400, 480) = 400; turned to 800 by 400 it gives
  // 240.
  const side = Math.min(width, height * 0.6);
  // A film needs both the video type and an address; a video without an address takes the picture
  // branch like the other types. The safe area insets are added to the fixed distances, so the
  // square starts below a notch and the last line can scroll clear of the bottom edge.
  return (
    <Viewer label={title || name} onClose={onClose}>
      <View style={[styles.media, { marginTop: top + 60, width: side, height: side }]}>
        {type === "video" && address ? (
          <FilmView address={address} title={title || name} hasControls style={styles.fill} />
        ) : (
          <ZoomView>
            <Image source={address} alt={title || name} contentFit="contain" style={styles.picture} />
          </ZoomView>
        )}
      </View>
      <ScrollView style={styles.below} contentContainerStyle={[styles.texts, { paddingBottom: 24 + bottom }]}>
        <View style={styles.facts}>
          <Icon size={18} color={gold} />
          <Text kind="label" style={styles.name}>
            {name}
          </Text>
          <Text kind="caption" tone="secondary">
            {numericDay(createdAt)}
          </Text>
        </View>
        {title ? <Text kind="heading">{title}</Text> : null}
        {description ? <Text tone="secondary">{description}</Text> : null}
      </ScrollView>
    </Viewer>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Keeps the page from showing through behind the text.
  below: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.8)" },
  media: { alignSelf: "center" },
  // Browsers would start dragging the picture out of the page.
  picture: { width: "100%", height: "100%", pointerEvents: "none" },
  texts: { ...column, padding: 16, gap: 8 },
  facts: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
