/**
 * Loads code that isn't needed at the start: `loadCode(() => import("..."))`. After a failure the next call tries again.
 * What members see first says that it `isHome`: it waits for less than the others.
 */
export type LoadCode = <Code>(load: () => Promise<Code>, isHome?: boolean) => Promise<Code>;
