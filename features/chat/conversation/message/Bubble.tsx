/*
 * Draws the frame around a message's content, with shape and colors taken from the shared chat
 * look. Whether the message is the user's own decides the color set and which lower corner uses
 * `cornerRadius`: the right one for own messages, the left one for others. Layers are stacked by
 * their order, first the blur pane, then the highlight and last the children.
 */
import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { Blur } from "core/ui/Blur";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useChatLook } from "../look/chatLook";

/** Glass-like bubble with a highlight on its upper edge and a shade on the lower one. */
export function Bubble({ isOwn, children }: { isOwn: boolean; children: ReactNode }) {
  const look = useChatLook();
  const { outerRadius, cornerRadius, padX, padY, minWidth, highlightLeft, highlightRight } = look.shape;
  const colors = isOwn ? look.own : look.other;
  // Someone else's bubble on a light ground gets a fixed, faint shade. In the other cases half of
  // the shape's opacity counts, so 0.3 would give 0.15.
  const shade = look.isOnLight && !isOwn ? 0.04 : look.shape.edgeShadeOpacity * 0.5;
  const stroke = look.mode === "light" && !isOwn ? "rgba(255,255,255,0.7)" : "rgba(255,255,255,0.07)";
  // Asks for a blur of 12 over a picture and 0 elsewhere. If the policy returns 0, no pane is
  // mounted.
  const blur = getBlurAmountForPolicy(useVisualPolicy(), look.isOnPicture ? 12 : 0);
  // Shared by the bubble and its blur pane. The pane clips the blur to its own corners, so other
  // radii there would let it stick out of the bubble.
  const form = {
    borderRadius: outerRadius,
    borderBottomRightRadius: isOwn ? cornerRadius : outerRadius,
    borderBottomLeftRadius: isOwn ? outerRadius : cornerRadius,
  };
  return (
    <View
      style={[
        styles.bubble,
        form,
        {
          minWidth,
          paddingHorizontal: padX,
          paddingVertical: padY,
          borderWidth: isOwn ? 1.1 : 1,
          borderColor: colors.borderColor,
          backgroundColor: colors.ground,
          boxShadow: `inset 0 0 0 1px ${stroke}, inset 0 -14px 14px -14px rgba(0,0,0,${shade})`,
        },
      ]}
    >
      {blur > 0 ? (
        <View style={[StyleSheet.absoluteFill, styles.pane, form]}>
          <Blur amount={blur} mode="dark" />
        </View>
      ) : null}
      <LinearGradient
        colors={light}
        start={[0, 0]}
        end={[1, 0]}
        style={[styles.highlight, { left: highlightLeft, right: highlightRight, opacity: isOwn ? 0.2 : 0.3 }]}
      />
      {children}
    </View>
  );
}

const light = ["rgba(255,255,255,0)", "#FFFFFF", "rgba(255,255,255,0)"] as const;

const styles = StyleSheet.create({
  bubble: { flexShrink: 1, maxWidth: "92%" },
  pane: { overflow: "hidden" },
  highlight: { position: "absolute", top: 2, height: 2, borderRadius: 1 },
});
