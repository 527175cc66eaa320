/** Not needed on phones, where apps aren't closed by accident. */
export const preventPageClose = () => () => {};
