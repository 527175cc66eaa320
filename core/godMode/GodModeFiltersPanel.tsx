import { useTranslation } from "core/language/useTranslation";
import type { GodModeMathFilter } from "core/session/user";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Look } from "core/ui/useTheme";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronUp from "lucide-react-native/icons/chevron-up";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { nameFilters, shortenTraditionName } from "./traditionNames";

interface Props {
  filters?: readonly GodModeMathFilter[];
  activeMathId?: string;
  onSelectMath: (mathId: string) => void;
}

/** Lets a god-mode user choose the tradition whose content the app shows. */
export function GodModeFiltersPanel({ filters = [], activeMathId, onSelectMath }: Props) {
  const [isOpen, setOpen] = useState(false);
  const active = filters.find(({ mathId }) => mathId === activeMathId) ?? filters[0];
  if (!active) return null;
  const name = shortenTraditionName(active.mathName);
  const Chevron = isOpen ? ChevronUp : ChevronDown;
  return (
    <Look value="light">
      <View style={styles.card}>
        <Touchable
          label={`PRO, ${name}`}
          expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          style={styles.row}
        >
          <Text kind="caption" style={styles.tag}>
            PRO
          </Text>
          <Text kind="label" lines={1} style={styles.name}>
            {name}
          </Text>
          <Chevron size={18} color={ink} />
        </Touchable>
        {isOpen ? <Choice filters={filters} active={active} onSelectMath={onSelectMath} /> : null}
      </View>
    </Look>
  );
}

function Choice({
  filters,
  active,
  onSelectMath,
}: Required<Pick<Props, "filters" | "onSelectMath">> & { active: GodModeMathFilter }) {
  const { t, find } = useTranslation();
  return (
    <MovingView style={motions.appear}>
      <ScrollView
        role="radiogroup"
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {filters.map(({ mathId, mathName }) => (
          <Touchable
            key={mathId}
            selected={mathId === active.mathId}
            role="radio"
            onPress={() => onSelectMath(mathId)}
            style={styles.target}
          >
            <Text kind="caption" style={[styles.chip, mathId === active.mathId && styles.chosen]}>
              {shortenTraditionName(mathName)}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
      <View style={styles.about}>
        <Text kind="label">
          {t("portal.godMode.viewingMath", { name: shortenTraditionName(active.mathName) })}
        </Text>
        <Text kind="caption" tone="secondary">
          {nameFilters(active.filters, find)}
        </Text>
      </View>
    </MovingView>
  );
}

const motions = createMotions({
  appear: { from: { opacity: 0 }, to: { opacity: 1 }, duration: 250, easing: "ease-in-out" },
});

const ink = "#111827";
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 40,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: "#E5E7EB",
    backgroundColor: "#FFFFFF",
  },
  row: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 10 },
  tag: {
    fontSize: 11,
    lineHeight: 14,
    fontWeight: "700",
    letterSpacing: 0.5,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 4,
    overflow: "hidden",
    color: "#FFFFFF",
    backgroundColor: ink,
  },
  name: { flex: 1, color: ink },
  chips: { paddingHorizontal: 10, gap: 6 },
  target: { justifyContent: "center" },
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    overflow: "hidden",
    color: ink,
    backgroundColor: "#F3F4F6",
  },
  chosen: { color: "#FFFFFF", backgroundColor: "#1F2937" },
  about: { paddingHorizontal: 10, paddingTop: 4, paddingBottom: 10 },
});
