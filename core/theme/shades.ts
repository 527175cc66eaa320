/** Dark grounds on which white signs and words can be read, whatever picture lies behind them. */
export const shades = { sign: "rgba(10, 10, 20, 0.45)", words: "rgba(10, 10, 20, 0.68)" };
