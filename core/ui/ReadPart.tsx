import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { SectionHead } from "./Section";
import { PartState, type ReadQuery } from "./states";
import { Text } from "./Text";

interface Props {
  title: string;
  subtitle?: string;
  end?: ReactNode;
  query: ReadQuery;
  /** Text for the empty state. */
  empty?: string;
  children?: ReactNode;
}

/** Section of a screen with a query of its own, so that an error doesn't affect the other sections. */
export function ReadPart({ title, subtitle, end, query, empty, children }: Props) {
  return (
    <View style={styles.part}>
      <SectionHead title={title} end={end} />
      {subtitle ? (
        <Text kind="label" tone="secondary">
          {subtitle}
        </Text>
      ) : null}
      <PartState query={query} empty={empty} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ part: { gap: 12 } });
