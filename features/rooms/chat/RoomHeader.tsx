/*
 * Draws the bar at the top of a room: back button, title and up to two actions. The bar doesn't
 * check roles itself; an action exists exactly when its callback was passed. While there is no
 * title, the background picture is left out and a hidden, general one stands in for it. Every
 * button goes through one helper, which gives them the same size and colours.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Image } from "expo-image";
import { personaPictures } from "features/chat";
import type { LucideIcon } from "lucide-react-native";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import UserRoundPlus from "lucide-react-native/icons/user-round-plus";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useRoomLook } from "../look/useRoomLook";

interface Props {
  /**
   * Undefined or "" while the name isn't known yet. Both are treated alike.
   */
  title?: string;
  /** Only set for users who may invite. */
  onInvite?: () => void;
  /**
   * Left undefined to hide the button, as for everybody but the owner.
   */
  onOpenSettings?: () => void;
}

/**
 * The title takes the width between the buttons. The back button is 44 wide, so with no action on
 * the right an empty view of 44 balances it; a single action does the same by itself. Changing the
 * button size in the shared style keeps both sides equal.
 */
export function RoomHeader({ title, onInvite, onOpenSettings }: Props) {
  const { t } = useTranslation();
  // The bar pads itself by the status bar's inset, so its background reaches the top edge of the
  // screen.
  const { top } = useSafeAreaInsets();
  const { colors, styles: look } = useRoomLook();
  return (
    <View style={[styles.bar, { paddingTop: top, borderColor: colors.headerBorder }]}>
      {/* Behind an empty title the picture would look like a stain. */}
      {title ? (
        <Image
          source={personaPictures.suvrin2}
          contentFit="cover"
          blurRadius={48}
          alt=""
          style={styles.picture}
        />
      ) : null}
      <HeaderButton
        isRound
        icon={ChevronLeft}
        label={t("common.back")}
        onPress={() => goBackOr("RoomsHome")}
      />
      {title ? null : <HiddenTitle>{t("chat.rooms.invite.room")}</HiddenTitle>}
      <MaxFontScale value={1.2}>
        <Text
          isTitle
          lines={2}
          align="center"
          style={[look.semibold(17, 22), styles.title, { color: colors.headerTitle }]}
        >
          {title}
        </Text>
      </MaxFontScale>
      {onInvite ? (
        <HeaderButton icon={UserRoundPlus} label={t("chat.inviteFriends")} onPress={onInvite} />
      ) : null}
      {onOpenSettings ? (
        <HeaderButton icon={SlidersHorizontal} label={t("common.settings")} onPress={onOpenSettings} />
      ) : null}
      {/* Keeps the title centred. */}
      {onInvite || onOpenSettings ? null : <View style={styles.button} />}
    </View>
  );
}

interface ButtonProps {
  icon: LucideIcon;
  /**
   * The button shows only an icon, so this is the only wording a screen reader can get.
   */
  label: string;
  /**
   * Turns the rounded square into a circle: a radius of 22 is half of the 44 wide button.
   */
  isRound?: boolean;
  onPress: () => void;
}

/**
 * The round style comes after the frame style, since the later radius wins. The ground is last and
 * sets only colours.
 */
function HeaderButton({ icon: Icon, label, isRound, onPress }: ButtonProps) {
  const { colors } = useRoomLook();
  const ground = { backgroundColor: colors.headerActionButtonOpaque, borderColor: colors.headerBorder };
  return (
    <Touchable
      label={label}
      onPress={onPress}
      style={[styles.button, styles.frame, isRound && styles.round, ground]}
    >
      <Icon size={20} color={colors.headerIcon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 64,
    paddingHorizontal: 10,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    borderBottomWidth: 1,
    overflow: "hidden",
  },
  // Blurred to plain colours, as a face would look like a stain. The blur is thin at the edges, so these lie outside.
  picture: { position: "absolute", inset: -96, opacity: 0.2 },
  title: { flex: 1 },
  button: { width: 44, height: 44 },
  frame: { borderRadius: 14, borderWidth: 1, alignItems: "center", justifyContent: "center" },
  round: { borderRadius: 22 },
});
