import { loadCode } from "platform/lazyCode";

/** The kit of calls is large: only those who open one wait for it. */
export const loadSfuKit = () => loadCode(() => import("platform/sfuKit"));
