/*
 * Draws the top row of the folder sheet, either as name, count and buttons or as a field for a new
 * name. The parent owns isTyping and areColorsOpen, so this component only asks for changes.
 * Pressing the name asks for typing, the field then replaces the whole row, buttons included, and
 * saving ends the typing again. The field starts from the name as displayed, which may be a
 * translation.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Palette from "lucide-react-native/icons/palette";
import X from "lucide-react-native/icons/x";
import { StyleSheet, View } from "react-native";
import type { PortalFolder } from "../../layout/portalLayout";
import { FolderNameField } from "./FolderNameField";
import { resolvePortalFolderName } from "./folderNames";

interface Props {
  folder: PortalFolder;
  /** Number of services in the folder. */
  count: number;
  areColorsOpen: boolean;
  onColorsPress: () => void;
  isTyping: boolean;
  onTypingChange: (isTyping: boolean) => void;
  onRename: (name: string) => void;
  onClose: () => void;
}

export function FolderHeader({ folder, count, isTyping, onTypingChange, onRename, ...actions }: Props) {
  const { t, find } = useTranslation();
  const name = resolvePortalFolderName(folder, find);
  // Spaces alone keep the old name, but the typing ends in either case. " Work " is saved as
  // "Work".
  const save = (typed: string) => {
    const wanted = typed.trim();
    if (wanted) onRename(wanted);
    onTypingChange(false);
  };
  // The key builds a new field when the displayed name changes, because the field reads its name
  // only once.
  if (isTyping)
    return (
      <View style={styles.header}>
        <FolderNameField key={name} name={name} color={folder.color} onSave={save} />
      </View>
    );
  // Only the palette button passes expanded, since the close button has nothing to unfold.
  return (
    <View style={styles.header}>
      <View style={[styles.dot, { backgroundColor: folder.color }]} />
      <Touchable
        label={`${name}, ${t("common.edit")}`}
        onPress={() => onTypingChange(true)}
        style={styles.words}
      >
        <Text kind="title" lines={1} style={styles.name}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary">
          {`${t("portal.grid.folder")} · ${count}`}
        </Text>
      </Touchable>
      <RoundButton
        icon={Palette}
        label={t("portal.folderModal.color")}
        expanded={actions.areColorsOpen}
        color={folder.color}
        onPress={actions.onColorsPress}
      />
      <RoundButton icon={X} label={t("common.close")} color={folder.color} onPress={actions.onClose} />
    </View>
  );
}

interface RoundButtonProps {
  icon: LucideIcon;
  label: string;
  expanded?: boolean;
  /** The folder's colour, used as a tint. */
  color: string;
  onPress: () => void;
}

/**
 * The two digits appended to the colour are its alpha, so color must be written as #RRGGBB.
 * "#FF8533" gives a fill of "#FF853320", about 13 % opaque, and a border of "#FF853355", about 33
 * %.
 */
function RoundButton({ icon: Icon, label, expanded, color, onPress }: RoundButtonProps) {
  const { colors } = useTheme();
  return (
    <Touchable label={label} expanded={expanded} onPress={onPress} style={styles.target}>
      <View style={[styles.round, { backgroundColor: `${color}20`, borderColor: `${color}55` }]}>
        <Icon size={18} color={colors.textPrimary} />
      </View>
    </Touchable>
  );
}

/**
 * The row is centred vertically, so the dot's bottom margin of 18 lifts it by 9, towards the title
 * and away from the caption.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: 20,
    paddingRight: 12,
    paddingTop: 10,
    minHeight: 66,
  },
  dot: { width: 14, height: 14, borderRadius: 7, marginRight: 10, marginBottom: 18 },
  words: { flex: 1, justifyContent: "center" },
  name: { fontSize: 24, lineHeight: 31 },
  target: { alignItems: "center", justifyContent: "center" },
  round: {
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
