// The build fails if the React Compiler can't optimize a component, as it would rerender with each of its parents. Draft
// builds (`npm run look`, `npm test NAME`) allow it, to show unfinished screens.
const panicThreshold = process.env.DRAFT_BUILD ? "none" : "all_errors";

module.exports = (api) => {
  api.cache(true);
  return { presets: [["expo/internal/babel-preset", { "react-compiler": { panicThreshold } }]] };
};
