import { trapFocus } from "core/navigation/focus";
import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useLayoutEffect, useRef } from "react";
// @ts-expect-error react-dom's types would be an extra package for one function.
import { createPortal } from "react-dom";
import { StyleSheet, type View, type ViewStyle } from "react-native";
import type { LayerProps } from "./Layer.types";
import { createMotions, MovingView } from "./motion";
import { CardName } from "./Touchable";

/** See the version for phones. */
export function Layer({ onClose, staysOnEscape, isStill, isLeaving = false, children }: LayerProps) {
  useCloseOnBack(!isLeaving, onClose, staysOnEscape);
  const isCovered = !useIsSeen() && !isLeaving;
  const place = useRef<View>(null);
  useLayoutEffect(
    () => (isCovered ? undefined : trapFocus(place.current as unknown as HTMLElement)),
    [isCovered],
  );
  return createPortal(
    <MovingView ref={place} style={[styles.place, !isStill && motions.appear, isCovered && styles.covered]}>
      <CardName value="">{children}</CardName>
    </MovingView>,
    document.body,
  );
}

const motions = createMotions({ appear: { from: { opacity: 0 }, to: { opacity: 1 }, duration: 250 } });

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, position: "fixed", zIndex: 9999 } as unknown as ViewStyle,
  covered: { visibility: "hidden" } as unknown as ViewStyle,
});
