/*
 * Lays out the glass bar of edit mode with two labelled tools and the done button. The bar holds
 * no state: each press goes to a callback from the parent, and the tools take their colour from
 * the ground they are shown on.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import FolderPlus from "lucide-react-native/icons/folder-plus";
import LayoutGrid from "lucide-react-native/icons/layout-grid";
import { StyleSheet } from "react-native";
import { useGround } from "../../home/background/ground";
import { barWidth } from "../dockPlace";
import { Glass } from "../Glass";
import { getPortalLabelVisuals } from "../tiles/iconLook";
import { DoneButton } from "./DoneButton";

interface Props {
  onNewFolder: () => void;
  /**
   * Without this callback the widget tool is still drawn, and pressing it does nothing.
   */
  onOpenWidgets?: () => void;
  onDone: () => void;
}

export function EditToolbar({ onNewFolder, onOpenWidgets, onDone }: Props) {
  const { t } = useTranslation();
  return (
    <Glass borderRadius={28} blur={10} style={styles.bar}>
      <Tool icon={FolderPlus} title={t("portal.grid.folder")} onPress={onNewFolder} />
      <Tool icon={LayoutGrid} title={t("portal.grid.widget")} onPress={() => onOpenWidgets?.()} />
      <DoneButton onPress={onDone} />
    </Glass>
  );
}

function Tool({ icon: Icon, title, onPress }: { icon: LucideIcon; title: string; onPress: () => void }) {
  const { isDark } = useGround();
  // The type is fixed to a plain colour, so an image as ground can change the tint only through
  // isDark.
  const { color } = getPortalLabelVisuals({ type: "color", isDark }).textStyle;
  return (
    <Touchable onPress={onPress} style={styles.tool}>
      <Icon size={20} color={color as string} />
      <Text kind="label" lines={1} style={{ color }}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * The height of 56 is twice the glass radius of 28, which makes the ends of the bar fully round.
 * Change both together.
 */
const styles = StyleSheet.create({
  bar: {
    width: "100%",
    maxWidth: barWidth,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    height: 56,
    paddingLeft: 8,
    paddingRight: 5,
  },
  tool: { flexDirection: "row", alignItems: "center", gap: 7, paddingHorizontal: 10 },
});
