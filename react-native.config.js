module.exports = {
  dependencies: {
    // Only iPhones ring on the system's call screen. On Android it would ask for the right to make phone calls.
    "react-native-callkeep": { platforms: { android: null } },
  },
};
