/*
 * Shows one of the user's circles as a card with buttons to delete, edit and, once it is over,
 * republish it. `useOwnCircle` wraps the two server calls as actions, whose `isRunning` drives the
 * busy state of their buttons. After a success the result goes up through `onChange`, so that the
 * owner of the list can update it; the row keeps no copy of the circle. Editing is left to the
 * parent through `onEdit`.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { useOptionTitle } from "features/account";
import Pencil from "lucide-react-native/icons/pencil";
import RotateCw from "lucide-react-native/icons/rotate-cw";
import Trash2 from "lucide-react-native/icons/trash-2";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import { useCategoryTitle } from "../categories";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { videoCirclesService } from "../videoCirclesService";
import type { ChangeCircle } from "./MyVideoCirclesScreen";

interface Props {
  circle: VideoCircle;
  onEdit: () => void;
  /**
   * Gets the new circle after republishing, and undefined after a deletion.
   */
  onChange: ChangeCircle;
}

export function MyCircleRow({ circle, onEdit, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const titleOf = useCategoryTitle();
  const names = usePlaceNames();
  const traditionOf = useOptionTitle();
  const { remove, republish } = useOwnCircle(circle, onChange);
  const {
    thumbnailUrl,
    category,
    city,
    matha: tradition,
    status,
    remainingSec,
    likeCount,
    commentCount,
  } = circle;
  const title = category ? titleOf(category) : t("videoCircles.noCategory");
  // Either sign is enough: an active circle with `remainingSec` 0 is over, one with 5 isn't. If
  // `remainingSec` is undefined, the status decides alone. No timer runs here, so time running out
  // shows only when the row is rendered with a newer `circle`.
  const isOver = status !== "active" || (remainingSec !== undefined && remainingSec <= 0);
  return (
    <Card name={title} style={styles.card}>
      <View style={styles.line}>
        <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
          {thumbnailUrl ? (
            <Image source={thumbnailUrl} alt="" style={StyleSheet.absoluteFill} />
          ) : (
            <Video size={24} color={colors.textSecondary} />
          )}
        </View>
        <View style={styles.texts}>
          <Text kind="strong" lines={1}>
            {title}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {`${names.city(city) || "—"} • ${traditionOf(tradition) || "—"}`}
          </Text>
          <Text kind="caption" tone="secondary">
            {`${t(`videoCircles.statuses.${status}`)} • ${likeCount} ❤️ ${commentCount} 💬`}
          </Text>
        </View>
      </View>
      <View style={styles.actions}>
        <IconButton
          icon={Trash2}
          label={t("common.delete")}
          color={inks.danger}
          busy={remove.isRunning}
          onPress={remove.run}
        />
        <IconButton icon={Pencil} label={t("common.edit")} onPress={onEdit} />
        {isOver ? (
          <IconButton
            icon={RotateCw}
            label={t("videoCircles.republish")}
            busy={republish.isRunning}
            onPress={republish.run}
          />
        ) : null}
      </View>
    </Card>
  );
}

/**
 * Both actions invalidate the user's feeds, because a feed may show the same circle, while the
 * list of own circles is updated directly through `onChange`.
 */
function useOwnCircle({ id }: VideoCircle, onChange: ChangeCircle) {
  const { t } = useTranslation();
  const invalidates = [circlesKeys.feeds(useUserId())];
  const remove = useAction(() => videoCirclesService.deleteCircle(id), {
    invalidates,
    confirm: () =>
      dialog.confirm({
        title: t("videoCircles.deleteConfirm"),
        message: t("videoCircles.deleteDesc"),
        yes: t("common.delete"),
        danger: true,
      }),
    // Undefined takes the entry out of the list without waiting for a refetch.
    onSuccess: () => onChange(id, undefined),
    onFailure: () => void showProblem(t("videoCircles.failedDelete")),
  });
  const republish = useAction(() => videoCirclesService.republishCircle(id, 60), {
    invalidates,
    onSuccess: (circle) => {
      // Passes the old `id` along with the new circle, so the right entry is replaced even if the
      // server answers with another id.
      onChange(id, circle);
      void dialog.alert({ title: t("common.success"), message: t("videoCircles.republished") });
    },
    // Hands over the error along with a text key, whereas a failed deletion shows a fixed text.
    onFailure: (error) => showFailure(error, "videoCircles.failedRepublish"),
  });
  return { remove, republish };
}

/**
 * The `flexBasis` of 210 decides when the card wraps: once 210 points and the buttons no longer
 * fit side by side, the buttons move to a second line, where `marginLeft: "auto"` keeps them at
 * the right edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", padding: 12, gap: 0 },
  line: { flexGrow: 1, flexShrink: 1, flexBasis: 210, flexDirection: "row", alignItems: "center", gap: 12 },
  picture: {
    width: 64,
    height: 64,
    borderRadius: 14,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  texts: { flex: 1, gap: 2 },
  actions: { flexDirection: "row", marginLeft: "auto", marginBottom: -6 },
});
