/*
 * Draws the choices of a filter: one that clears the selection, the user's own city as a shortcut
 * where it applies, then the given options with their counts. The list keeps no selection itself;
 * `chosen` decides what is marked, and a press only reports a value through `onChoose`. Whether
 * that adds, removes or replaces a value is up to the caller.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import { StyleSheet, View } from "react-native";
import { type FacetKind, type FacetOption, plain } from "./facets";
import { useFacetLabel } from "./useFacetLabel";

interface Props {
  kind: FacetKind;
  options: FacetOption[];
  /**
   * Compared exactly with the option values, so these must be trimmed and lowercase too, as
   * `plain` returns them. An empty list marks the first option.
   */
  chosen: string[];
  /** Allows several selections. */
  areMany?: boolean;
  /** Label of the first option, which clears the selection. */
  all: string;
  /** "" clears the selection. */
  onChoose: (value: string) => void;
}

/** Filter options with the number of preachers for each. */
export function FacetOptions({ kind, options, chosen, areMany, all, onChoose }: Props) {
  const { t } = useTranslation();
  const label = useFacetLabel();
  const { user } = useUser();
  const role = areMany ? "checkbox" : "radio";
  // Brought to the form of the option values: " Kazan " becomes "kazan" and can match `chosen`. An
  // empty string hides the shortcut. The city may appear again among the options, and then both
  // rows are marked together.
  const ownCity = kind === "city" ? plain(user?.city) : "";
  return (
    <View role={areMany ? "group" : "radiogroup"} style={styles.options}>
      <Option role={role} title={all} isChosen={chosen.length === 0} onPress={() => onChoose("")} />
      {ownCity ? (
        <Option
          role={role}
          title={t("portal.sadhuSangaHub.facetPicker.myCity", { city: label(ownCity, "city") })}
          isChosen={chosen.includes(ownCity)}
          onPress={() => onChoose(ownCity)}
        />
      ) : null}
      {options.map(({ value, count }) => (
        <Option
          key={value}
          role={role}
          title={label(value, kind)}
          count={count}
          isChosen={chosen.includes(value)}
          onPress={() => onChoose(value)}
        />
      ))}
      {options.length === 0 ? (
        <Text tone="secondary" align="center" style={styles.empty}>
          {t("portal.sadhuSangaHub.facetPicker.empty")}
        </Text>
      ) : null}
    </View>
  );
}

interface OptionProps {
  role: "radio" | "checkbox";
  title: string;
  /**
   * Undefined leaves the number out, as for the first option and the shortcut. Zero is shown.
   */
  count?: number;
  isChosen: boolean;
  onPress: () => void;
}

function Option({ role, title, count, isChosen, onPress }: OptionProps) {
  const { colors, inks } = useTheme();
  return (
    <Touchable
      role={role}
      selected={isChosen}
      onPress={onPress}
      style={[styles.option, isChosen && { backgroundColor: colors.accentSoft }]}
    >
      <Text isBold={isChosen} tone={isChosen ? "accent" : "primary"} style={styles.fill}>
        {title}
      </Text>
      {isChosen ? <Check size={18} color={inks.accent} /> : null}
      {count === undefined ? null : (
        <Text kind="label" tone="secondary">
          {count}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { gap: 2 },
  option: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 14,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
  },
  fill: { flex: 1 },
  empty: { paddingVertical: 24 },
});
