/*
 * Draws one room of the list as a card that is pressed as a whole. The upper line holds the
 * picture, name and description, and the lower one the member count, the kind of access and the
 * date. The card keeps no state: the parent handles the presses and says through isJoining when to
 * show progress.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useLargeFont } from "core/ui/useLargeFont";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import UsersRound from "lucide-react-native/icons/users-round";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { RoomPicture } from "../pictures/RoomPicture";
import type { ListedRoom } from "../Room";

/**
 * While isJoining is true, the card is marked as busy and a spinner takes the place of the arrow.
 * A long press does nothing unless the parent passes a function for it.
 */
interface Props {
  room: ListedRoom;
  isJoining: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

export function RoomCard({ room, isJoining, onPress, onLongPress }: Props) {
  const { t } = useTranslation();
  const { time, numericDay } = useFormat();
  const { colors, brand } = useTheme();
  // CreatedAt is shown in two places: its time next to the name and its day at the end of the
  // lower line.
  const { name, description, imageUrl, isPublic, membersCount, CreatedAt } = room;
  // With a large font, the name takes the full width of its line, because the time next to it
  // would leave too little space.
  const isLarge = useLargeFont();
  // Comes from the theme, so it can't be part of the static styles below. The chip for the access
  // has fixed colors instead.
  const chip = { backgroundColor: brand.colors.divider };
  // A room without a description gets a default text, so the second line of the card is never
  // blank. The member count shows just the number, but its label is a full phrase with the count
  // for screen readers.
  return (
    <Touchable
      busy={isJoining}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <View style={styles.line}>
        <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
          <RoomPicture imageUrl={imageUrl} size={56} />
        </View>
        <View style={styles.texts}>
          <View style={styles.name}>
            <Text kind="strong" lines={2} style={[styles.fill, isLarge && styles.whole]}>
              {name}
            </Text>
            <Text kind="caption" tone="secondary">
              {time(CreatedAt)}
            </Text>
          </View>
          <Text kind="caption" tone="secondary" lines={2}>
            {description || t("chat.noDescription")}
          </Text>
        </View>
        {isJoining ? (
          <ActivityIndicator size="small" color={colors.accent} />
        ) : (
          <ChevronRight size={20} color={colors.textSecondary} />
        )}
      </View>
      <View style={[styles.line, styles.facts]}>
        <LabelledIcon name={t("travel.participants", { count: membersCount })} style={[styles.chip, chip]}>
          <UsersRound size={14} color={colors.textSecondary} />
          <Text kind="caption" tone="secondary">
            {membersCount}
          </Text>
        </LabelledIcon>
        <View style={[styles.chip, isPublic ? styles.open : styles.closed]}>
          <Text kind="caption" lines={1} tone={isPublic ? "success" : "secondary"}>
            {t(isPublic ? "chat.publicRoom" : "chat.privateRoom")}
          </Text>
        </View>
        <Text kind="caption" tone="secondary" style={styles.day}>
          {numericDay(CreatedAt)}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The picture's box has the same 56 as the size given to RoomPicture, and its hidden overflow cuts
 * the image to the rounded corners. The name's flex of 1 normally leaves the time on the same
 * line, while a basis of 100% pushes it to the next. The automatic left margin moves the day to
 * the right edge, also if the facts wrap. The translucent chip colors let the surface of the
 * current theme show through.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, borderWidth: StyleSheet.hairlineWidth, padding: 12, gap: 10 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  picture: {
    width: 56,
    height: 56,
    borderRadius: 18,
    marginRight: 4,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 8 },
  fill: { flex: 1 },
  // The time wraps below the name.
  whole: { flexBasis: "100%" },
  facts: { flexWrap: "wrap" },
  day: { marginLeft: "auto" },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
  },
  open: { backgroundColor: "rgba(34,197,94,0.18)" },
  closed: { backgroundColor: "rgba(148,163,184,0.24)" },
});
