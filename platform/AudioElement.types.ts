/** The system's audio player, for a remote file. The URL can't run any scripts. */
export interface AudioElementProps {
  /** Starts with http: or https:. */
  address: string;
}
