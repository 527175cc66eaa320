import { NavigationContext } from "@react-navigation/native";
import {
  type DefaultError,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useQuery,
} from "@tanstack/react-query";
import { useContext, useSyncExternalStore } from "react";

/**
 * Reads from the server through the cache. Begin the key with whose data it is: `[userId, "orders"]`.
 * Covered screens stay mounted, but ask nothing; what is stale is asked again when they are seen.
 */
export function useRead<Data, Selected = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, DefaultError, Selected, Key>,
) {
  return useQuery({ subscribed: useIsSeen(), ...options });
}

/** The same, page by page. */
export function useReadPages<
  Page,
  Selected = InfiniteData<Page>,
  Key extends QueryKey = QueryKey,
  Cursor = unknown,
>(options: UseInfiniteQueryOptions<Page, DefaultError, Selected, Key, Cursor>) {
  return useInfiniteQuery({ subscribed: useIsSeen(), ...options });
}

/** Whether the screen around is on top. Always, for what stands outside the screens. */
function useIsSeen(): boolean {
  const screen = useContext(NavigationContext);
  const subscribe = (listener: () => void) => {
    const stops = [screen?.addListener("focus", listener), screen?.addListener("blur", listener)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  const isSeen = () => screen?.isFocused() ?? true;
  return useSyncExternalStore(subscribe, isSeen, isSeen);
}
