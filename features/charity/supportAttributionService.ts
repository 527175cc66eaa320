/** Where in the app a donation came from. */
export interface SupportAttribution {
  /** The section that asked for it: "rooms". */
  sourceService: string;
  /** What led to it there: "support_prompt". */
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

  /** As donations carry it: JSON, or empty where there is nothing to tell. */
  serializeContext: (context: SupportContext = {}): string =>
    Object.keys(context).length > 0 ? JSON.stringify(context) : "",
};
