import { ChipGroup, type ChipGroupProps } from "./ChipGroup";

interface Props<Value extends string> extends ChipGroupProps<Value> {
  value: string;
  onChange: (value: Value) => void;
}

/** One of a few short values, all in sight. */
export const RadioGroup = <Value extends string>({ value, onChange, ...group }: Props<Value>) => (
  <ChipGroup {...group} role="radio" isChosen={(option) => option === value} onPress={onChange} />
);
