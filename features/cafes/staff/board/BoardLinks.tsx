/*
 * Shows a row of equally wide links to other staff screens. The links come from a constant table,
 * and a press hands on the params the board itself was opened with, so the next screen belongs to
 * the same café.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import CircleMinus from "lucide-react-native/icons/circle-minus";
import Clock from "lucide-react-native/icons/clock";
import Grid3x3 from "lucide-react-native/icons/grid-3x3";
import { StyleSheet, View } from "react-native";
import type { StaffParams } from "../../routes";

/**
 * The order here is the order on screen, and each route doubles as the React key, so it may occur
 * once. The const assertion keeps tones and text keys as literal types, which lets inks[tone] and
 * t(name) be checked by the compiler.
 */
const ways = [
  { route: "StaffStopList", name: "cafe.staff.board.stopList", icon: CircleMinus, tone: "danger" },
  { route: "StaffOrderHistory", name: "cafe.staff.board.history", icon: Clock, tone: "secondary" },
  { route: "StaffTableEditor", name: "cafe.staff.board.tables", icon: Grid3x3, tone: "accent" },
] as const;

/** Links to the other staff tools. */
export function BoardLinks({ params }: { params: StaffParams }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <View style={styles.row}>
      {ways.map(({ route, name, icon: Icon, tone }) => (
        <Touchable key={route} onPress={() => open(route, params)} style={styles.way}>
          <Icon size={20} color={inks[tone]} />
          <Text kind="caption" align="center" lines={1}>
            {t(name)}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  way: { flex: 1, alignItems: "center", justifyContent: "center", gap: 3 },
});
