/*
 * Shows three buttons, one each for city, language and topic, and a sheet with the options of the
 * pressed one. The component's own state is just which sheet is open. The chosen values belong to
 * the caller: they come in through `filters` and go back through `onChange` as a partial change.
 * An empty string means that a facet isn't set.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { FacetOptions } from "../facets/FacetOptions";
import { type FacetKind, listOptions } from "../facets/facets";
import { useFacetLabel } from "../facets/useFacetLabel";
import type { useFacets } from "../sangaQueries";
import type { Filters } from "./useDirectory";

interface Props {
  filters: Filters;
  facets: ReturnType<typeof useFacets>;
  onChange: (changes: Partial<Filters>) => void;
}

/**
 * The keys also define the buttons and their order, since `kinds` is read from this object.
 */
const pickers = {
  city: "portal.sadhuSangaHub.facetPicker.selectCity",
  language: "portal.sadhuSangaHub.facetPicker.selectLanguage",
  topic: "portal.sadhuSangaHub.facetPicker.selectTopic",
} as const;

/**
 * `Object.keys` is typed as `string[]`, so the cast holds as long as each key above is a
 * `FacetKind`.
 */
const kinds = Object.keys(pickers) as FacetKind[];

/** Filters for city, language and topic. */
export function FacetButtons({ filters, facets, onChange }: Props) {
  const { t } = useTranslation();
  const { user } = useUser();
  const label = useFacetLabel();
  // Undefined while no sheet is open. Inside `kinds.map` the callback's own `kind` hides this one.
  const [kind, setKind] = useState<FacetKind>();
  return (
    <View style={styles.buttons}>
      {kinds.map((kind) => (
        <FacetButton
          key={kind}
          name={t(`portal.sadhuSangaHub.inlineFilters.${kind}`)}
          value={label(filters[kind], kind)}
          onPress={() => setKind(kind)}
        />
      ))}
      {facets.isFetching ? <ActivityIndicator size="small" style={styles.busy} /> : null}
      {kind ? (
        <Sheet title={t(pickers[kind])} onClose={() => setKind(undefined)}>
          <FacetOptions
            kind={kind}
            options={listOptions(facets.data, kind, user?.city)}
            chosen={filters[kind] ? [filters[kind]] : []}
            all={t("portal.sadhuSangaHub.facetPicker.all")}
            onChoose={(value) => {
              setKind(undefined);
              // The computed key limits the change to one facet: with kind "city" and value "Pune"
              // it sends `{ city: "Pune" }`, and the caller keeps the rest.
              onChange({ [kind]: value });
            }}
          />
        </Sheet>
      ) : null}
    </View>
  );
}

interface ButtonProps {
  name: string;
  value: string;
  onPress: () => void;
}

/**
 * A chosen value replaces the facet's name on the button, so the spoken label joins both, as in
 * "City, Pune". Without a value both are just the name.
 */
function FacetButton({ name, value, onPress }: ButtonProps) {
  const { colors, inks } = useTheme();
  return (
    <Touchable
      label={value ? `${name}, ${value}` : name}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: value ? colors.accentSoft : colors.surface },
        { borderColor: value ? colors.accent : colors.border },
      ]}
    >
      <Text kind="label" lines={1} tone={value ? "accent" : "primary"} style={styles.text}>
        {value || name}
      </Text>
      <ChevronDown size={16} color={value ? inks.accent : colors.textSecondary} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 8 },
  button: {
    flex: 1,
    borderRadius: 14,
    borderWidth: 1,
    paddingHorizontal: 10,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
  },
  text: { flex: 1 },
  busy: { position: "absolute", right: 0, top: -22 },
});
