// A component that the compiler would skip is an error: it would be drawn again on every change above it. Drafts, in
// which people look at unfinished screens, let it pass.
const panicThreshold = process.env.DRAFT_BUILD ? "none" : "all_errors";

module.exports = (api) => {
  api.cache(true);
  return { presets: [["expo/internal/babel-preset", { "react-compiler": { panicThreshold } }]] };
};
