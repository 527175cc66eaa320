import { useNavigationState, useRoute } from "@react-navigation/native";
import { type ReactNode, Suspense, use, useEffect, useState } from "react";

interface Props {
  children: ReactNode;
}

/**
 * A `layout` for screens that aren't drawn again while others cover them. The stack's own `freezeOnBlur` has React try the
 * same drawing without end.
 */
export const restWhenCovered = ({ children }: Props) => <Place>{children}</Place>;

/** What has begun in a screen may still reach for its parts, which are out of reach while it rests: a list that scrolls. */
const delay = 500;

function Place({ children }: Props) {
  const { key } = useRoute();
  // The screen right below the upper one is seen while that one comes and goes.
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
/** While React waits for it, the screen that stood in its place keeps its state and isn't drawn. */
const Never = () => use(never);
