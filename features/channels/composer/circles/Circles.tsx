import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Video from "lucide-react-native/icons/video";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { mostCircles, type PostCircle } from "../../postMedia";
import { MediaCard, MediaRow } from "../MediaRow";
import type { PostDraft } from "../postDraft";
import { CirclesSheet } from "./CirclesSheet";
import { useRecordedCircle } from "./useRecordedCircle";

interface Props {
  channelId: number;
  circles: PostCircle[];
  onChange: (update: (draft: PostDraft) => PostDraft) => void;
}

export function Circles({ channelId, circles, onChange }: Props) {
  const { t } = useTranslation();
  const [isChoosing, setChoosing] = useState(false);
  const change = (update: (circles: PostCircle[]) => PostCircle[]) =>
    onChange((draft) => ({ ...draft, circles: update(draft.circles) }));
  const record = useRecordedCircle(channelId, (recorded) =>
    change((now) =>
      now.length < mostCircles && !now.some(({ id }) => id === recorded.id) ? [recorded, ...now] : now,
    ),
  );
  return (
    <>
      <MediaRow
        title={t("portal.channelPostComposer.form.circles", { current: circles.length, max: mostCircles })}
        hint={t("portal.channelPostComposer.form.circlesHint", { count: mostCircles })}
        icon={Video}
        action={t("portal.channelPostComposer.form.choose")}
        onAction={() => setChoosing(true)}
      >
        {circles.map(({ id, thumbnailUrl }) => {
          const name = t("portal.channelPostComposer.sheet.circleLabel", { id });
          return (
            <MediaCard
              key={id}
              removeLabel={`${t("common.delete")}: ${name}`}
              onRemove={() => change((now) => now.filter((circle) => circle.id !== id))}
              style={styles.card}
            >
              <CirclePicture url={thumbnailUrl} size={58} />
              <Text kind="caption" lines={1}>
                {name}
              </Text>
            </MediaCard>
          );
        })}
      </MediaRow>
      {isChoosing ? (
        <CirclesSheet
          channelId={channelId}
          attached={circles}
          onApply={(chosen) => change(() => chosen)}
          onRecord={record}
          onClose={() => setChoosing(false)}
        />
      ) : null}
    </>
  );
}

export function CirclePicture({ url, size }: { url: string; size: number }) {
  const { colors } = useTheme();
  const source = getMediaUrl(url);
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[round, styles.disc, { backgroundColor: colors.accentSoft }]}>
      {source ? (
        <Image source={source} style={StyleSheet.absoluteFill} transition={120} alt="" />
      ) : (
        <Video size={size * 0.4} color={colors.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: 116, padding: 10, paddingTop: 14, gap: 8, alignItems: "center" },
  disc: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
