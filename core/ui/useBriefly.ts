import { useEffect, useState } from "react";

/** A flag that resets itself after two seconds: `const [isCopied, showCopied] = useBriefly()`. */
export function useBriefly(): [boolean, () => void] {
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(setCount, 2000, 0);
    return () => clearTimeout(timer);
  }, [count]);
  return [count > 0, () => setCount((times) => times + 1)];
}
