// Where the dock stands, in points: whatever else lies at the bottom of the portal keeps clear of it.

/** From the bottom of the portal to the bar. */
export const WORKSPACE_DOCK_BOTTOM = 52;
/** The band that is kept free for the bar. */
export const WORKSPACE_DOCK_HEIGHT = 108;
/** Between that band and what stands above it. */
export const WORKSPACE_DOCK_GAP = 10;
