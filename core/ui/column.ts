/** Limits the width of the content in wide windows, to keep lines readable. */
export const column = { width: "100%", maxWidth: 640, alignSelf: "center" } as const;

/** For conversations, with additional space for avatars. */
export const talkColumn = { ...column, maxWidth: 760 } as const;
