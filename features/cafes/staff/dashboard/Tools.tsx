/*
 * Draws the grid of staff tools from a table in which each entry names a route, a text key, an
 * icon and a tone. Tools turns every entry into a ToolButton and opens its route with one shared
 * set of cafe parameters. The StaffRoute type makes this possible, because it admits to the table
 * just those routes that accept such parameters.
 */
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Badge } from "core/ui/Badge";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { type Tone, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import ChartColumn from "lucide-react-native/icons/chart-column";
import CircleMinus from "lucide-react-native/icons/circle-minus";
import Clock from "lucide-react-native/icons/clock";
import Grid3x3 from "lucide-react-native/icons/grid-3x3";
import Hand from "lucide-react-native/icons/hand";
import ReceiptText from "lucide-react-native/icons/receipt-text";
import Settings from "lucide-react-native/icons/settings";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { Cafe } from "../../cafeRecords";
import type { CafesRoutes, StaffParams } from "../../routes";

/**
 * The mapped type gives each route its own name if its parameters extend StaffParams and never
 * otherwise. Indexing by the keys then makes a union, from which never drops out: a matching route
 * A and a non-matching B yield "A".
 */
type StaffRoute = {
  [Name in keyof CafesRoutes]: CafesRoutes[Name] extends StaffParams ? Name : never;
}[keyof CafesRoutes];

/**
 * The table is built when the module loads, outside any component, so it stores a text key and a
 * tone. ToolButton resolves both on rendering, in the current language and theme.
 */
interface Tool {
  route: StaffRoute;
  name: TextKey;
  icon: LucideIcon;
  tone: Tone;
}

/**
 * Array order is screen order. The route also serves as the React key, so no route may appear
 * twice.
 */
const tools: Tool[] = [
  { route: "StaffOrderBoard", name: "cafe.dashboard.orders", icon: ReceiptText, tone: "accent" },
  { route: "StaffWaiterCalls", name: "cafe.dashboard.calls", icon: Hand, tone: "accent" },
  { route: "StaffStopList", name: "cafe.dashboard.stopList", icon: CircleMinus, tone: "danger" },
  { route: "StaffTableEditor", name: "cafe.dashboard.tables", icon: Grid3x3, tone: "accent" },
  { route: "StaffMenuEditor", name: "cafe.dashboard.menu", icon: Utensils, tone: "accent" },
  { route: "StaffOrderHistory", name: "cafe.dashboard.history", icon: Clock, tone: "secondary" },
  { route: "StaffStats", name: "cafe.dashboard.stats", icon: ChartColumn, tone: "accent" },
  { route: "CafeSettings", name: "cafe.dashboard.settings", icon: Settings, tone: "secondary" },
];

interface Props {
  cafe: Cafe;
  /** Number of open orders. */
  orders: number;
}

/**
 * With 5 open orders the StaffOrderBoard button gets a count of 5 and the other buttons get 0.
 */
export function Tools({ cafe, orders }: Props) {
  const { t } = useTranslation();
  const params = { cafeId: cafe.id, cafeName: cafe.name };
  return (
    <Card style={styles.box}>
      <Text kind="label" tone="secondary" style={styles.title}>
        {t("cafe.dashboard.management")}
      </Text>
      <View style={styles.grid}>
        {tools.map((tool) => (
          <ToolButton
            key={tool.route}
            tool={tool}
            count={tool.route === "StaffOrderBoard" ? orders : 0}
            onPress={() => open(tool.route, params)}
          />
        ))}
      </View>
    </Card>
  );
}

function ToolButton({ tool, count, onPress }: { tool: Tool; count: number; onPress: () => void }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // The icon is renamed with a capital because JSX reads a lowercase tag as a built-in element.
  const { icon: Icon, name, tone } = tool;
  return (
    <Touchable onPress={onPress} style={styles.tool}>
      <View style={[styles.icon, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <Icon size={22} color={inks[tone]} />
        <View style={styles.badge}>
          <Badge count={count} />
        </View>
      </View>
      <Text kind="caption" align="center" lines={2} style={styles.name}>
        {t(name)}
      </Text>
    </Touchable>
  );
}

/**
 * Four tools of 25% fill a row exactly, so the grid sets just a row gap; a column gap would push
 * the fourth tool to the next row. The title adds 8 points to the box's own 8 and so starts 16
 * points in.
 */
const styles = StyleSheet.create({
  box: { paddingHorizontal: 8, gap: 14 },
  title: { textTransform: "uppercase", letterSpacing: 0.8, paddingHorizontal: 8 },
  grid: { flexDirection: "row", flexWrap: "wrap", rowGap: 16 },
  tool: { width: "25%", alignItems: "center", gap: 6 },
  icon: {
    width: 52,
    height: 52,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    alignItems: "center",
    justifyContent: "center",
  },
  badge: { position: "absolute", top: -7, right: -7 },
  name: { fontSize: 12, lineHeight: 15 },
});
