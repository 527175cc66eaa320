/*
 * Gives the shared ProgressBar the colours of the game. The track is a faint light or dark tint,
 * chosen by LightInk to stand out on the surrounding card.
 */
import { ProgressBar } from "core/ui/ProgressBar";
import { useContext } from "react";
import { ZEVO_COLORS } from "./colors";
import { LightInk } from "./ZevoText";

interface Props {
  label: string;
  /** From 0 to 1. */
  progress: number;
  accent?: string;
}

export const ZevoProgressBar = ({ label, progress, accent = ZEVO_COLORS.gold }: Props) => {
  const track = useContext(LightInk) ? "rgba(255,244,224,0.14)" : "rgba(42,24,16,0.12)";
  return <ProgressBar label={label} progress={progress} color={accent} track={track} />;
};
