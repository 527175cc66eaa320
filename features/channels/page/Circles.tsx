import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { FillingPicture } from "core/ui/FillingPicture";
import { SideBySide } from "core/ui/SideBySide";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { onCirclePublished, type VideoCircle, videoCirclesService } from "features/multimedia";
import Play from "lucide-react-native/icons/play";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { channelsKeys } from "../channelsQueries";
import { Section } from "./Section";

/** The channel's video circles that haven't expired. A tap on any opens them all. */
export function Circles({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const format = useFormat();
  const query = useRead({
    queryKey: [...channelsKeys.channel(useUserId(), channelId), "circles"],
    queryFn: () =>
      videoCirclesService.getVideoCircles({ channelId, status: "active", limit: 20, sort: "newest" }),
  });
  const { refetch } = query;
  useEffect(() => onCirclePublished(() => void refetch()), [refetch]);
  const circles = query.data?.circles ?? [];
  const openCircles = () => open("VideoCirclesScreen", { channelId });
  return (
    <Section
      title={t("portal.channelPage.circles.title")}
      detail={query.data && format.number(circles.length)}
    >
      {circles.length > 0 ? (
        <SideBySide gap={8}>
          {circles.slice(0, 5).map((circle) => (
            <Circle key={circle.id} circle={circle} onPress={openCircles} />
          ))}
        </SideBySide>
      ) : (
        <PartState query={query} empty={t("portal.channelPage.circles.empty")} />
      )}
      <Button kind="secondary" title={t("portal.channelPage.circles.openAll")} onPress={openCircles} />
    </Section>
  );
}

function Circle({ circle: { id, thumbnailUrl }, onPress }: { circle: VideoCircle; onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const picture = getMediaUrl(thumbnailUrl);
  return (
    <Touchable label={t("portal.channelsHub.circleLabel", { id })} onPress={onPress} style={styles.circle}>
      <View style={[styles.disc, { backgroundColor: colors.accentSoft, borderColor: colors.accent }]}>
        {picture ? (
          <FillingPicture address={picture} />
        ) : (
          <Play size={20} color={colors.accent} fill={colors.accent} />
        )}
      </View>
      <Text kind="caption" tone="secondary" lines={1}>
        {`#${id}`}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: { width: 64, alignItems: "center", gap: 4 },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    borderWidth: 2,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
});
