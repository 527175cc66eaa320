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
  /** What to say when there is nothing in it. */
  empty?: string;
  children?: ReactNode;
}

/** A part of a screen that is read by itself, so that one failure leaves the others standing. */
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
