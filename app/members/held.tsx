import { createLiveValue, useLiveValue } from "core/liveValue";
import { Loading } from "core/ui/states";
import type { Context, PropsWithChildren } from "react";

/** What the holders hold, each value with the context in which screens look for it. */
type Held = [Context<unknown>, unknown][];

const held = createLiveValue<Held>();

/** Called by the holders with whatever is new, and without anything when they leave. */
export function handOver<Values extends unknown[]>(
  values?: {
    [Index in keyof Values]: [Context<Values[Index]>, Values[Index]];
  },
): void {
  held.set(values as Held | undefined);
}

/** Stands around each screen that only members can open. */
export function WithHeld({ children }: PropsWithChildren) {
  const values = useLiveValue(held);
  if (!values) return <Loading />;
  let content = children;
  for (const [Held, value] of values) content = <Held value={value}>{content}</Held>;
  return content;
}
