/** The screen of a route whose own one is still being built. */
export const notHereYet = () => import("core/frame/NotHereYetScreen");
