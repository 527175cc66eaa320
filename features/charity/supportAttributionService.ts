/** Where in the app a donation originated. */
export interface SupportAttribution {
  /** The section that asked for it, such as "rooms". */
  sourceService: string;
  /** The element that led to it, such as "support_prompt". */
  sourceTrigger: string;
  sourceContext?: SupportContext;
}

type SupportContext = Record<string, string | number | boolean>;

export const supportAttributionService = {
  build: (
    sourceService: string,
    sourceTrigger: string,
    sourceContext?: SupportContext,
  ): SupportAttribution => ({ sourceService, sourceTrigger, sourceContext }),

  /** JSON as stored with a donation, or empty if there is no context. */
  serializeContext: (context: SupportContext = {}): string =>
    Object.keys(context).length > 0 ? JSON.stringify(context) : "",
};
