module.exports = (api) => {
  api.cache(true);
  return {
    presets: [
      // A component that the compiler would skip is an error: it would be drawn again on every change above it.
      ["expo/internal/babel-preset", { "react-compiler": { panicThreshold: "all_errors" } }],
    ],
  };
};
