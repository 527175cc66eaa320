/** The middle of wide windows: lines stay readable, and on phones nothing changes. */
export const column = { width: "100%", maxWidth: 640, alignSelf: "center" } as const;
