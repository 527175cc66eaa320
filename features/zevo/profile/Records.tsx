/*
 * Renders a section title and a card with one row for each record, or a quiet text if the list is
 * empty.
 */
import { StyleSheet, View } from "react-native";
import type { ZevoTone } from "../kit/colors";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";

interface Props {
  title: string;
  subtitle: string;
  /** Shown if there are no records. */
  empty: string;
  /**
   * Rows appear in the order given, and two records may have the same name and line. Rows are
   * keyed by their position, which works as long as a row keeps no state of its own; a stateful
   * row would need a real identifier.
   */
  records: { name: string; line: string }[];
  tone?: ZevoTone;
}

/** A titled list of the player's records. */
export function Records({ title, subtitle, empty, records, tone }: Props) {
  return (
    <>
      <ZevoSectionTitle title={title} subtitle={subtitle} />
      <ZevoCard tone={tone}>
        {records.length === 0 ? <ZevoText quiet>{empty}</ZevoText> : null}
        {records.map(({ name, line }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: static rows, and records may repeat
          <View key={index} style={styles.record}>
            <ZevoText kind="label">{name}</ZevoText>
            <ZevoText kind="caption" quiet>
              {line}
            </ZevoText>
          </View>
        ))}
      </ZevoCard>
    </>
  );
}

const styles = StyleSheet.create({ record: { gap: 2 } });
