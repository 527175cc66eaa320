/*
 * Shows the options for a chat in a panel that rises above the composer. The list depends on
 * whether there is another person, and a choice is reported to the parent, which also closes the
 * menu. The panel's height is limited to the space below the header; when the options need more,
 * they scroll under a fixed title.
 */
import { useTranslation } from "core/language/useTranslation";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { ScrollView, StyleSheet, View } from "react-native";
import { useChatLook } from "../look/chatLook";
import { getMenuIcon, isDestructive, type MenuOption } from "./menuIcons";
import { FRIEND_MENU_OPTIONS, MENU_OPTIONS } from "./menuOptions";

interface Props {
  /** Height between the header and the composer. */
  room: number;
  /** The other person. Undefined with the assistant. */
  personName?: string;
  onChoose: (option: MenuOption) => void;
}

/** Menu above the left end of the composer. */
export function ComposerMenu({ room, personName, onChoose }: Props) {
  const { t } = useTranslation();
  const { glass, mode, isOnPicture } = useChatLook();
  // Compares with `undefined` rather than testing for a truthy name, since an empty name still
  // means a person.
  const options = personName === undefined ? MENU_OPTIONS : FRIEND_MENU_OPTIONS;
  return (
    <MovingView
      role="menu"
      aria-label={t("chat.menuTitle")}
      style={[
        styles.menu,
        motions.rise,
        { maxHeight: room - 2 * gap },
        { backgroundColor: grounds[isOnPicture ? "picture" : mode], borderColor: glass.border },
      ]}
    >
      <Text kind="strong" lines={1} style={[styles.title, { color: glass.ink, borderColor: glass.border }]}>
        {personName ?? t("chat.newChat")}
      </Text>
      <ScrollView style={styles.options} showsVerticalScrollIndicator={false}>
        {options.map((option, index) => {
          const Icon = getMenuIcon(option);
          // Destructive options use red in a shade for the current mode; the icon and the words
          // share the colour.
          const color = isDestructive(option) ? red[mode] : glass.ink;
          return (
            <Touchable
              key={option}
              role="menuitem"
              onPress={() => onChoose(option)}
              style={[styles.row, index > 0 && { borderColor: glass.border, borderTopWidth: hairline }]}
            >
              {Icon && <Icon size={18} color={color} />}
              <View style={styles.label}>
                <Text lines={2} style={[styles.words, { color }]}>
                  {t(option)}
                </Text>
              </View>
            </Touchable>
          );
        })}
      </ScrollView>
    </MovingView>
  );
}

/**
 * Used as the margin under the menu and counted twice in its maximum height, so the same space
 * remains above it: a room of 600 allows 584.
 */
const gap = 8;
const hairline = StyleSheet.hairlineWidth;
/**
 * On a picture the panel has its own ground, whatever the mode is. All three are opaque, so the
 * messages behind don't show through the options.
 */
const grounds = { light: "#FFFFFF", dark: "#241B10", picture: "#1A1D2E" };
const red = { light: "#DC2626", dark: "#F87171" };

/**
 * Starts slightly lower, smaller and transparent, so the panel seems to come out of the composer.
 */
const motions = createMotions({
  rise: {
    from: { opacity: 0, transform: [{ translateY: 12 }, { scale: 0.97 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
    duration: 160,
  },
});

/**
 * `bottom: "100%"` puts the panel's lower edge at the upper edge of its parent, so it must be
 * rendered inside the composer's outer view. `flexShrink` on the options lets the list give way at
 * the maximum height, while the title keeps its size.
 */
const styles = StyleSheet.create({
  menu: {
    position: "absolute",
    left: 10,
    bottom: "100%",
    width: 254,
    marginBottom: gap,
    borderRadius: 22,
    borderWidth: 1,
    overflow: "hidden",
    boxShadow: "0 10px 32px rgba(0,0,0,0.28)",
  },
  title: { paddingHorizontal: 18, paddingVertical: 12, borderBottomWidth: hairline },
  options: { flexShrink: 1 },
  row: { minHeight: 44, paddingHorizontal: 18, flexDirection: "row", alignItems: "center", gap: 14 },
  label: { flex: 1 },
  words: { fontSize: 15, lineHeight: 19 },
});
