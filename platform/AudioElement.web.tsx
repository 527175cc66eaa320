import type { CSSProperties } from "react";
import type { AudioElementProps } from "./AudioElement.types";
import { soundFocus } from "./soundFocus";

export function AudioElement({ address }: AudioElementProps) {
  return (
    // biome-ignore lint/a11y/useMediaCaption: there are no captions
    <audio
      controls
      controlsList="nodownload"
      preload="metadata"
      src={address}
      onPlay={({ currentTarget }) => soundFocus.take(currentTarget)}
      style={style}
    />
  );
}

const style: CSSProperties = { width: "95%", maxWidth: 400, height: 40, margin: "auto", borderRadius: 20 };
