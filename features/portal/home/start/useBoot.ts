import { useUser } from "core/session/UserProvider";
import { Image } from "expo-image";
import { useEffect, useState } from "react";

const longestBoot = 2000;

/** After a sign-in the splash covers the portal until its background has loaded and its first layout is done. */
export function useBoot(picture: string | undefined, isLoading: boolean) {
  const { shouldShowPortalBootLoader: isBooting, completePortalBootLoader } = useUser();
  const [isLaidOut, setLaidOut] = useState(false);
  const [fetched, setFetched] = useState<string>();
  const isFar = picture !== undefined && /^https?:/i.test(picture);
  const isReady = isLaidOut && !isLoading && (!isFar || fetched === picture);

  useEffect(() => {
    if (!isBooting || !isFar) return;
    let isWanted = true;
    // A failed download must not block the start.
    const goOn = () => isWanted && setFetched(picture);
    Image.prefetch(picture).then(goOn, goOn);
    return () => {
      isWanted = false;
    };
  }, [isBooting, isFar, picture]);

  useEffect(() => {
    if (!isBooting) return;
    const cap = setTimeout(completePortalBootLoader, longestBoot);
    return () => clearTimeout(cap);
  }, [isBooting, completePortalBootLoader]);

  useEffect(() => {
    if (!isBooting || !isReady) return;
    const frame = requestAnimationFrame(completePortalBootLoader);
    return () => cancelAnimationFrame(frame);
  }, [isBooting, isReady, completePortalBootLoader]);

  return { isBooting, markLaidOut: () => setLaidOut(true) };
}
