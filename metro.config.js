const path = require("node:path");
const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");
const { allowUnfinished } = require("./scripts/draft/metro");

const config = getDefaultConfig(__dirname);

// Invalidates the cache when the app config changes, but not when the project folder moves (`_internal`).
const { _internal, ...settings } = getConfig(__dirname).exp;
config.cacheVersion = JSON.stringify(settings);

// Ignores the output folders of other commands, whose files would trigger reloads.
const root = __dirname.replace(/\W/g, "\\$&");
config.resolver.blockList.push(new RegExp(`^(${root}.)?(build|data|look|test-results)([\\\\/]|$)`));

// Replacements for packages that are too large or incomplete in browsers. A replacement can import the original.
const replacements = {
  "expo-image": "picture.web.tsx",
  "expo-linear-gradient": "gradient.web.tsx",
  "react-native-svg": "svg.web.tsx",
  "react-native-web/dist/exports/Text": "text.web.tsx",
  "react-native-web/dist/exports/TextInput": "textInput.web.tsx",
  "react-native-web/dist/exports/useWindowDimensions": "windowDimensions.web.ts",
  "../createLucideIcon.mjs": "icon.web.tsx",
};
// In browsers, modules are evaluated on first use, so that the first screen appears sooner. Modules with side effects that
// must run before the app starts are imported by app/index.ts.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === "web" },
});

config.resolver.resolveRequest = (context, name, platform) => {
  const filePath = path.join(__dirname, "platform", replacements[name] ?? "");
  return platform === "web" && Object.hasOwn(replacements, name) && context.originModulePath !== filePath
    ? { type: "sourceFile", filePath }
    : context.resolveRequest(context, name, platform);
};

if (process.env.DRAFT_BUILD) allowUnfinished(config);

module.exports = config;
