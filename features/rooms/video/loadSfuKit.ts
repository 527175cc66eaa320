import { loadCode } from "platform/lazyCode";

/** The package for calls is large, so it is loaded only when one is opened. */
export const loadSfuKit = () => loadCode(() => import("platform/groupCall"));
