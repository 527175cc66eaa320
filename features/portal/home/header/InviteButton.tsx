/*
 * Draws the header's gift button, which leads to the InviteFriends screen, and decides whether its
 * icon moves. Only the icon sits in the moving view, so the circle around it keeps its size.
 */
import { useIsAppActive } from "core/frame/useIsAppActive";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { createMotions, MovingView } from "core/ui/motion";
import { Touchable } from "core/ui/Touchable";
import Gift from "lucide-react-native/icons/gift";
import { HeaderCircle, headerPlace } from "./HeaderCircle";
import type { ButtonLook } from "./useHeaderLook";

/** Opens the invitation of friends. The icon pulses every few seconds as a reminder. */
export function InviteButton({ look, isPlain }: { look: ButtonLook; isPlain: boolean }) {
  const { t } = useTranslation();
  const { allowGiftPulse } = useVisualPolicy();
  // All three conditions must hold: the app is active, the visual policy allows the pulse and the
  // header isn't plain. Otherwise the style is `false` and the icon gets no animation.
  const isPulsing = useIsAppActive() && allowGiftPulse && !isPlain;
  return (
    <Touchable label={t("chat.inviteFriends")} onPress={() => open("InviteFriends")} style={headerPlace}>
      <HeaderCircle look={look}>
        <MovingView style={isPulsing && motions.pulse}>
          <Gift size={18} color={look.ink} />
        </MovingView>
      </HeaderCircle>
    </Touchable>
  );
}

const motions = createMotions({
  pulse: {
    from: { transform: [{ scale: 1 }] },
    to: { transform: [{ scale: 1.25 }] },
    duration: 600,
    easing: "ease-in-out",
    isEndless: true,
    rest: 7000,
  },
});
