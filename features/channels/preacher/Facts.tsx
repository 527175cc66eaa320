import { Text } from "core/ui/Text";

/** What is known, a line each. */
export const Facts = ({ facts }: { facts: (string | undefined)[][] }) =>
  facts.map(([name, value]) =>
    value ? (
      <Text key={name} kind="label" tone="secondary">
        {`${name}: ${value}`}
      </Text>
    ) : null,
  );
