import { useNavigationState, usePreventRemoveContext, useRoute } from "@react-navigation/native";
import { type ReactNode, Suspense, use, useEffect, useState } from "react";

interface Props {
  children: ReactNode;
}

/**
 * Screen layout for the navigator: freezes screens that others cover, so that they aren't rerendered. Replaces the
 * stack's own `freezeOnBlur`, which makes React retry the same render endlessly.
 */
export const freezeWhenCovered = ({ children }: Props) => <Freezable>{children}</Freezable>;

/** Suspended components lose their refs, so an action that has just begun (a list that scrolls) gets time to finish. */
const delay = 500;

function Freezable({ children }: Props) {
  const { key } = useRoute();
  // The screen right below the top one is visible during transitions.
  const isCovered = useNavigationState(
    ({ routes, index }) => routes.findIndex((route) => route.key === key) < index - 1,
  );
  // A frozen form would never notice that it was sent, and keep blocking the way back.
  const isHeld = usePreventRemoveContext().preventedRoutes[key] !== undefined;
  const isIdle = isCovered && !isHeld;
  const [isFrozen, setFrozen] = useState(false);
  useEffect(() => {
    if (!isIdle) return;
    const timer = setTimeout(setFrozen, delay, true);
    return () => {
      clearTimeout(timer);
      setFrozen(false);
    };
  }, [isIdle]);
  return <Suspense>{isIdle && isFrozen ? <Never /> : children}</Suspense>;
}

const never = new Promise<never>(() => {});
/** Suspends for ever: React then keeps the state of the screen it replaces, without rendering it. */
const Never = () => use(never);
