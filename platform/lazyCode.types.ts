/**
 * Loads code that isn't needed at the start: `loadCode(() => import("..."))`. After an error the next call tries again.
 * Set `isHome` for the first screen after the log-in, which needs less shared code.
 */
export type LoadCode = <Code>(load: () => Promise<Code>, options?: { isHome?: boolean }) => Promise<Code>;
