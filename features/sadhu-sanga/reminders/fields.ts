import type { PreferenceValues } from "./preferenceValues";

/** Props of each card in the form. */
export interface FieldsProps {
  values: PreferenceValues;
  onChange: (changes: Partial<PreferenceValues>) => void;
  /** True while saving. */
  disabled: boolean;
}
