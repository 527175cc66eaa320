import { ChipGroup, type ChipGroupProps } from "./ChipGroup";

interface Props<Value extends string> extends ChipGroupProps<Value> {
  /** In the order of selection. */
  values: readonly string[];
  onChange: (values: string[]) => void;
  /** Maximum number of values. Further selections are ignored. */
  max?: number;
}

/** Multiple choice from a few short values, all visible. */
export function CheckGroup<Value extends string>({ values, onChange, max, ...group }: Props<Value>) {
  const toggle = (value: Value) => {
    const others = values.filter((other) => other !== value);
    onChange((others.length < values.length ? others : [...values, value]).slice(0, max));
  };
  return (
    <ChipGroup {...group} role="checkbox" isChosen={(option) => values.includes(option)} onPress={toggle} />
  );
}
