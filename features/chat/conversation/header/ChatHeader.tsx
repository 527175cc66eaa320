/*
 * Draws the bar at the top of a conversation, with a person or with the assistant.
 * `getHeaderStyle` turns the chat look, the icon style and the theme into one set of colours,
 * which `ChatHeader` hands down to `PersonName` and `RoundButton`. Whether `person` is given
 * decides between name and avatar on one side and the menu button with a hidden title on the
 * other. Presses go straight to the parent's callbacks.
 */
import type { Contact } from "core/directory/contact";
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useSetting } from "core/settings/useSetting";
import { Avatar } from "core/ui/Avatar";
import { Blur } from "core/ui/Blur";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { BalancePill } from "features/wallet";
import type { LucideIcon } from "lucide-react-native";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import Menu from "lucide-react-native/icons/menu";
import Phone from "lucide-react-native/icons/phone";
import { Platform, StyleSheet, View } from "react-native";
import { useChatLook } from "../look/chatLook";
import { getInitial } from "../person/initial";
import { getHeaderStyle, type HeaderStyle } from "./headerStyle";

/**
 * Height without the inset at the top of the screen, which is added where the bar is drawn and in
 * `useHeaderHeight`.
 */
const barHeight = Platform.OS === "android" ? 52 : 58;

/**
 * Must stay the same sum as the height in `ChatHeader`, or content placed by it would not meet the
 * bar's lower edge. With an inset of 24 on Android it is 52 + 24 = 76.
 */
export const useHeaderHeight = (): number => barHeight + useScreenPlace().top;

interface Props {
  /** The other person, as far as they are known. Undefined with the assistant. */
  person?: Partial<Contact>;
  onBackPress: () => void;
  /** Opens the drawer with the conversations with the assistant. */
  onSettingsPress: () => void;
  /**
   * Without it there is no call button, and with the assistant there is none even if it is given.
   */
  onCallPress?: () => void;
}

/**
 * The panel fills the bar absolutely and comes before the buttons, so it is painted behind them.
 * The blur comes before the panel, and is left out in the golden style even on a picture.
 * `paddingTop` keeps the content below the screen's inset while the panel still reaches the top
 * edge.
 */
export function ChatHeader({ person, onBackPress, onSettingsPress, onCallPress }: Props) {
  const { t } = useTranslation();
  const portalIconStyle = useSetting("portalIconStyle");
  const { colors } = useTheme();
  const look = useChatLook();
  const { top } = useScreenPlace();
  const style = getHeaderStyle(look, portalIconStyle, colors);
  return (
    <View
      style={[
        styles.bar,
        { height: barHeight + top, paddingTop: top, borderColor: style.border },
        style.isGolden && styles.golden,
      ]}
    >
      {look.isOnPicture && !style.isGolden ? <Blur mode="dark" /> : null}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: style.panel }]} />
      <RoundButton
        icon={ChevronLeft}
        label={t("common.back")}
        hint={person ? undefined : t("chat.backToPortal")}
        onPress={onBackPress}
        style={style}
      />
      {person ? (
        <MaxFontScale value={1.2}>
          <PersonName person={person} style={style} />
        </MaxFontScale>
      ) : (
        <>
          <RoundButton icon={Menu} label={t("common.menu")} onPress={onSettingsPress} style={style} />
          <View style={styles.middle}>
            <HiddenTitle>{t("chat.aiAssistant")}</HiddenTitle>
          </View>
        </>
      )}
      <BalancePill size="small" lightMode={look.mode === "dark"} />
      {person && onCallPress ? (
        <RoundButton icon={Phone} label={t("calls.call")} onPress={onCallPress} style={style} />
      ) : null}
    </View>
  );
}

/**
 * Returns a fragment, so the avatar and the text become direct children of the bar's row and get
 * its gap. The text block takes the free width and pushes the balance to the far end; with the
 * assistant, the block around the hidden title does the same.
 */
function PersonName({ person, style }: { person: Partial<Contact>; style: HeaderStyle }) {
  const { spiritualName, karmicName, avatarUrl } = person;
  // `||` also skips an empty string: a `spiritualName` of "" gives way to `karmicName`. If both
  // are missing the name is empty.
  const name = spiritualName || karmicName || "";
  // Without a place the second line is left out, and the name alone is centred in the bar.
  const place = usePlaceNames().place(person);
  return (
    <>
      <Avatar name={name} url={avatarUrl} initials={getInitial(person)} size={38} />
      <View style={styles.middle}>
        <MaxFontScale value={1.2}>
          <Text kind="heading" isTitle lines={1} style={{ color: style.title }}>
            {name}
          </Text>
          {place ? (
            <Text kind="caption" lines={1} style={[styles.place, { color: style.subtitle }]}>
              {place}
            </Text>
          ) : null}
        </MaxFontScale>
      </View>
    </>
  );
}

interface ButtonProps {
  icon: LucideIcon;
  label: string;
  /**
   * `ChatHeader` sets it only on the back button with the assistant.
   */
  hint?: string;
  onPress: () => void;
  /**
   * The header's set of colours, not a style for the view.
   */
  style: HeaderStyle;
}

/**
 * The touchable has no size of its own in `styles.button`; the disc of 38 inside gives it one.
 */
function RoundButton({ icon: Icon, label, hint, onPress, style }: ButtonProps) {
  return (
    <Touchable label={label} hint={hint} onPress={onPress} style={styles.button}>
      <View style={[styles.disc, { backgroundColor: style.button, borderColor: style.border }]}>
        <Icon size={20} color={style.icon} />
      </View>
    </Touchable>
  );
}

/**
 * `golden` follows `bar` in the style array, so its border width of 1 replaces the hairline.
 */
const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 6,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  golden: {
    borderBottomWidth: 1,
    boxShadow:
      "0 2px 16px rgba(212,175,55,0.35), inset 0 0 0 3px rgba(212,175,55,0.1), inset 0 0 0 7px rgba(212,175,55,0.06)",
  },
  middle: { flex: 1, paddingHorizontal: 4 },
  place: { fontSize: 12, lineHeight: 15 },
  button: { alignItems: "center", justifyContent: "center" },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: StyleSheet.hairlineWidth,
    alignItems: "center",
    justifyContent: "center",
  },
});
