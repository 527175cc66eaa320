import { createLiveValue, useLiveValue } from "core/liveValue";
import { Loading } from "core/ui/states";
import type { Context, PropsWithChildren } from "react";

/** Context values of the member providers, each with its context. */
type ContextValues = [Context<unknown>, unknown][];

const current = createLiveValue<ContextValues>();

/** Called by the member providers at every change, and without values when they unmount. */
export function provideContexts<Values extends unknown[]>(
  values?: {
    [Index in keyof Values]: [Context<Values[Index]>, Values[Index]];
  },
): void {
  current.set(values as ContextValues | undefined);
}

/** Provides the members' contexts to a screen that only members can open. */
export function WithMemberContexts({ children }: PropsWithChildren) {
  const values = useLiveValue(current);
  if (!values) return <Loading />;
  let content = children;
  for (const [Provider, value] of values) content = <Provider value={value}>{content}</Provider>;
  return content;
}
