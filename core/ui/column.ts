/** The middle of wide windows: lines stay readable, and on phones nothing changes. */
export const column = { width: "100%", maxWidth: 640, alignSelf: "center" } as const;

/** The same for talks, whose lines leave room for the pictures beside them. */
export const talkColumn = { ...column, maxWidth: 760 } as const;
