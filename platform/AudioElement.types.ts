/** The system's own player, for a sound of the web. Nothing else at the address can run. */
export interface AudioElementProps {
  /** Begins with http: or https:. */
  address: string;
}
