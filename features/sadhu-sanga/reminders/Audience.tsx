/*
 * Shows the filters for city, language and topics as rows and opens a picker for the one that is
 * pressed. The chosen values belong to the parent, and the picker reports changes straight to it
 * through `onChange`. The only state here is which picker is open. City and language show their
 * label, while topics show a count and, below it, tags for the first few.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Languages from "lucide-react-native/icons/languages";
import MapPin from "lucide-react-native/icons/map-pin";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { FacetKind } from "../facets/facets";
import { useFacetLabel } from "../facets/useFacetLabel";
import { AudiencePicker } from "./AudiencePicker";
import type { FieldsProps } from "./fields";

/**
 * Topics shown as tags before the rest is summed up. With 8 topics there are six tags and "+2",
 * and with exactly 6 there is no such tail.
 */
const shown = 6;

/** Filters for the preachers to be notified about. */
export function Audience({ values, onChange, disabled }: FieldsProps) {
  const { t } = useTranslation();
  const label = useFacetLabel();
  // Undefined while no picker is open. The picker is unmounted on closing, so each opening starts
  // with an empty search and a fresh order.
  const [kind, setKind] = useState<FacetKind>();
  const { city, language, topics } = values;
  // An empty `value` means that the filter isn't set. The row then shows the filter's name in the
  // weaker tone, like a placeholder.
  const line = (kind: FacetKind, icon: typeof MapPin, name: string, value: string) => (
    <Row
      icon={icon}
      title={value || name}
      tone={value ? "primary" : "secondary"}
      disabled={disabled}
      onPress={() => setKind(kind)}
    />
  );
  return (
    <Card>
      <Text kind="heading">{t("portal.sadhuSangaSmartPush.audienceFilters.title")}</Text>
      {line("city", MapPin, t("portal.sadhuSangaSmartPush.audienceFilters.city"), label(city, "city"))}
      {line(
        "language",
        Languages,
        t("portal.sadhuSangaSmartPush.audienceFilters.language"),
        label(language, "language"),
      )}
      {line(
        "topic",
        Sparkles,
        t("portal.sadhuSangaSmartPush.audienceFilters.topics"),
        topics.length > 0
          ? t("portal.sadhuSangaSmartPush.audienceFilters.topicsSelected", { count: topics.length })
          : "",
      )}
      {topics.length > 0 ? (
        <View style={styles.topics}>
          {topics.slice(0, shown).map((topic) => (
            <Topic key={topic} name={label(topic, "topic")} />
          ))}
          {topics.length > shown ? <Topic name={`+${topics.length - shown}`} /> : null}
        </View>
      ) : null}
      {kind ? (
        <AudiencePicker kind={kind} values={values} onChange={onChange} onClose={() => setKind(undefined)} />
      ) : null}
    </Card>
  );
}

/**
 * Also used for the "+2" tail, so `name` isn't necessarily a topic. A long name stays on one line,
 * as the tag can't grow wider than its row.
 */
function Topic({ name }: { name: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.topic, { backgroundColor: colors.accentSoft }]}>
      <Text kind="caption" lines={1} tone="accent">
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  topics: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  topic: { borderRadius: 12, paddingHorizontal: 10, paddingVertical: 3, maxWidth: "100%" },
});
