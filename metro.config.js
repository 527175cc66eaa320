const path = require("node:path");
const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");
const { allowUnfinished } = require("./scripts/draft/metro");

const config = getDefaultConfig(__dirname);

// What was built with other settings must not come back out of the cache. Where the project lies is no matter.
const { _internal, ...settings } = getConfig(__dirname).exp;
config.cacheVersion = JSON.stringify(settings);

// What other commands write there comes and goes while the bundler watches.
const root = __dirname.replace(/\W/g, "\\$&");
config.resolver.blockList.push(new RegExp(`^(${root}.)?(build|data|look|test-results)([\\\\/]|$)`));

// Kits that are heavy or lacking in browsers, and what stands there in their place. That may use the kit itself.
const better = {
  "expo-image": "picture.web.tsx",
  "expo-linear-gradient": "gradient.web.tsx",
  "react-native-svg": "svg.web.tsx",
  "react-native-web/dist/exports/Text": "text.web.tsx",
  "react-native-web/dist/exports/TextInput": "textInput.web.tsx",
  "react-native-web/dist/exports/useWindowDimensions": "windowDimensions.web.ts",
  "../createLucideIcon.mjs": "icon.web.tsx",
};
// In browsers a module runs when something of it is first used, and doesn't hold up the first screen. What has to see the
// page before the app does is imported by app/index.ts.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === "web" },
});

config.resolver.resolveRequest = (context, name, platform) => {
  const filePath = path.join(__dirname, "platform", better[name] ?? "");
  return platform === "web" && Object.hasOwn(better, name) && context.originModulePath !== filePath
    ? { type: "sourceFile", filePath }
    : context.resolveRequest(context, name, platform);
};

if (process.env.DRAFT_BUILD) allowUnfinished(config);

module.exports = config;
