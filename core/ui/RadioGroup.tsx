import { ChipGroup, type ChipGroupProps } from "./ChipGroup";

interface Props<Value extends string> extends ChipGroupProps<Value> {
  value: string;
  onChange: (value: Value) => void;
}

/** Single choice from a few short values, all visible. */
export const RadioGroup = <Value extends string>({ value, onChange, ...group }: Props<Value>) => (
  <ChipGroup {...group} role="radio" isChosen={(option) => option === value} onPress={onChange} />
);
