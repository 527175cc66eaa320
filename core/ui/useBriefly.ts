import { useEffect, useState } from "react";

/** Whether something was done a moment ago, and a call for when it is: `const [isCopied, showCopied] = useBriefly()`. */
export function useBriefly(time = 2000): [boolean, () => void] {
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(setCount, time, 0);
    return () => clearTimeout(timer);
  }, [count, time]);
  return [count > 0, () => setCount((times) => times + 1)];
}
