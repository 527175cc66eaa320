/** Loads code that isn't needed at the start: `loadCode(() => import("..."))`. After a failure the next call tries again. */
export type LoadCode = <Code>(load: () => Promise<Code>) => Promise<Code>;
