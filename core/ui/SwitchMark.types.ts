export interface SwitchMarkProps {
  value: boolean;
  /** The colours of its track. */
  on: string;
  off: string;
}
