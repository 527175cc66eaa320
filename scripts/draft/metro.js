const path = require("node:path");

/**
 * For pictures of screens while others are being written: a file that is missing or doesn't compile fails only when it
 * is used, and not the whole build.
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
