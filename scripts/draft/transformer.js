/**
 * Compiles with Expo's transformer, but turns a file that fails into one that throws the message
 * when loaded.
 */
const expo = require("@expo/metro-config/babel-transformer");

exports.getCacheKey = expo.getCacheKey;

exports.transform = async (file) => {
  try {
    return await expo.transform(file);
  } catch (error) {
    return expo.transform({ ...file, src: `throw new Error(${JSON.stringify(error.message)})` });
  }
};
