import { useNavigationState, useRoute } from "@react-navigation/native";
import { type ReactNode, Suspense, use, useEffect, useState } from "react";

interface Props {
  children: ReactNode;
}

/**
 * A `layout` for screens that aren't rerendered while others cover them. The stack's own `freezeOnBlur` makes React
 * retry the same render endlessly.
 */
export const restWhenCovered = ({ children }: Props) => <Place>{children}</Place>;

/** Suspended components lose their refs, so an action that has just begun (a list that scrolls) gets time to finish. */
const delay = 500;

function Place({ children }: Props) {
  const { key } = useRoute();
  // The screen right below the top one is visible during transitions.
  const isCovered = useNavigationState(
    ({ routes, index }) => routes.findIndex((route) => route.key === key) < index - 1,
  );
  const [isResting, setResting] = useState(false);
  useEffect(() => {
    if (!isCovered) return;
    const timer = setTimeout(setResting, delay, true);
    return () => {
      clearTimeout(timer);
      setResting(false);
    };
  }, [isCovered]);
  return <Suspense>{isCovered && isResting ? <Never /> : children}</Suspense>;
}

const never = new Promise<never>(() => {});
/** Suspends for ever: React then keeps the state of the screen it replaces, without rendering it. */
const Never = () => use(never);
