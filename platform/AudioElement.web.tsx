import type { CSSProperties } from "react";
import type { AudioElementProps } from "./AudioElement.types";

export function AudioElement({ address }: AudioElementProps) {
  // biome-ignore lint/a11y/useMediaCaption: nobody has written down what is said there
  return <audio controls controlsList="nodownload" preload="metadata" src={address} style={style} />;
}

const style: CSSProperties = { width: "95%", maxWidth: 400, height: 40, margin: "auto", borderRadius: 20 };
