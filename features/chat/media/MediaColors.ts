/** Colours of the bubble around an attachment. */
export interface MediaColors {
  accent: string;
  text: string;
  subText: string;
  borderColor: string;
  botBubble: string;
}
