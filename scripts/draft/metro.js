const path = require("node:path");

/**
 * For pictures of screens while others are unfinished: a missing or broken file only fails when it is used, not
 * during the build.
 */
exports.allowUnfinished = (config) => {
  config.cacheVersion += "draft";
  config.transformer.babelTransformerPath = require.resolve("./transformer.js");
  const { resolveRequest } = config.resolver;
  config.resolver.resolveRequest = (context, name, platform) => {
    try {
      return resolveRequest(context, name, platform);
    } catch (error) {
      if (context.originModulePath.includes(`${path.sep}node_modules${path.sep}`)) throw error;
      return { type: "sourceFile", filePath: require.resolve("./missing.js") };
    }
  };
};
