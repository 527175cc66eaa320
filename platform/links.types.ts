/** A link that was pressed before its URL was known. */
export interface OpeningLink {
  finish(address: string): Promise<void>;
  cancel(): void;
}
