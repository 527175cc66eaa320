/** The colours of the bubble in which a medium stands. */
export interface MediaColors {
  accent: string;
  text: string;
  subText: string;
  borderColor: string;
  botBubble: string;
}
