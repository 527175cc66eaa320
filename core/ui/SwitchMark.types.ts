export interface SwitchMarkProps {
  value: boolean;
  /** Track colours. */
  on: string;
  off: string;
}
