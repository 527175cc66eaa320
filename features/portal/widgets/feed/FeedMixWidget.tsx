/*
 * Shows up to three feed items in a large portal panel that opens the channels hub when pressed.
 * The read goes through feedService, and its state selects between a spinner, the rows and a short
 * text for an empty or failed feed. Colours come from useWidgetLook, so the panel and its rows
 * match the box around them.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { WidgetBox } from "../frame/WidgetBox";
import { useWidgetLook } from "../frame/widgetLook";
import { type FeedV2Item, feedService } from "./feedService";

/** The newest posts and video circles. */
export function FeedMixWidget() {
  const { t } = useTranslation();
  const { ink, faintInk, accent, textShadow } = useWidgetLook();
  // The user id in the key keeps the feeds of different users apart in the cache. Network mode
  // "always" attempts the read even without a connection, so it fails and shows a text instead of
  // pausing behind the spinner.
  const feed = useRead({
    queryKey: [useUserId(), "feed", "newest"],
    queryFn: () => feedService.getFeedV2({ limit: 3, include: "posts,circles", mode: "auto" }),
    staleTime: 0,
    retry: false,
    networkMode: "always",
  });
  // Items from an earlier read remain after a failed one, so the failure text appears only when
  // there is nothing to list.
  const items = feed.data?.items ?? [];
  return (
    <WidgetBox size="2x2" onPress={() => open("ChannelsHub")} style={styles.panel}>
      <Text kind="strong" lines={1} style={[styles.title, { color: ink }, textShadow]}>
        {t("portal.widgets.feed.title")}
      </Text>
      {feed.isPending ? <ActivityIndicator color={accent} style={styles.fill} /> : null}
      {items.map((item) => (
        <FeedRow key={item.id} item={item} />
      ))}
      {!feed.isPending && items.length === 0 ? (
        <Text kind="caption" style={[styles.empty, { color: faintInk }, textShadow]}>
          {t(feed.isError ? "app.failed" : "portal.widgets.feed.empty")}
        </Text>
      ) : null}
    </WidgetBox>
  );
}

function FeedRow({ item: { type, preview } }: { item: FeedV2Item }) {
  const { ink, textShadow } = useWidgetLook();
  // An empty thumbnail falls through to the image, which ?? would not do. Without a picture, a
  // blank square of the same size keeps the texts aligned.
  const picture = getMediaUrl(preview.thumbnail || preview.image);
  return (
    <View style={styles.row}>
      {picture ? (
        <Image source={picture} alt="" style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.blank]} />
      )}
      <Text kind="caption" lines={2} style={[styles.words, { color: ink }, textShadow]}>
        {preview.text || type}
      </Text>
    </View>
  );
}

/**
 * Three rows just fit the box of 168 points: 20 padding, 17 title, 3 × 34 pictures, 3 × 8 gaps and
 * 2 border make 165. A larger limit in the query would be clipped.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { padding: 10, gap: 8 },
  title: { fontSize: 13, lineHeight: 17 },
  empty: { fontSize: 12, lineHeight: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  picture: { width: 34, height: 34, borderRadius: 8, backgroundColor: "#D1D5DB" },
  blank: { backgroundColor: "#E5E7EB" },
  words: { flex: 1, fontSize: 11, lineHeight: 14 },
});
