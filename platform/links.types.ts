/** A link that was pressed before its address was known. */
export interface OpeningLink {
  finish(address: string): Promise<void>;
  cancel(): void;
}
