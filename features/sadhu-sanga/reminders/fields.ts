import type { PreferenceValues } from "./preferenceValues";

/** What each card of the form gets. */
export interface FieldsProps {
  values: PreferenceValues;
  onChange: (changes: Partial<PreferenceValues>) => void;
  /** While it is being saved. */
  disabled: boolean;
}
