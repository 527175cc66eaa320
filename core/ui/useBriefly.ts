import { useEffect, useState } from "react";

/** Whether something was done a moment ago, and a call for when it is: `const [isCopied, showCopied] = useBriefly()`. */
export function useBriefly(): [boolean, () => void] {
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(setCount, 2000, 0);
    return () => clearTimeout(timer);
  }, [count]);
  return [count > 0, () => setCount((times) => times + 1)];
}
