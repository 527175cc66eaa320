import { Text } from "core/ui/Text";

/** Rows of name and value. Those without a value are skipped. */
export const Facts = ({ facts }: { facts: (string | undefined)[][] }) =>
  facts.map(([name, value]) =>
    value ? (
      <Text key={name} kind="label" tone="secondary">
        {`${name}: ${value}`}
      </Text>
    ) : null,
  );
