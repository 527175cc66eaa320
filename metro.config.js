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

// Kits that are heavy in browsers, and what stands there in their place.
const lighter = { "react-native-svg": "svg.web.tsx", "expo-linear-gradient": "gradient.web.tsx" };
config.resolver.resolveRequest = (context, name, platform) =>
  platform === "web" && Object.hasOwn(lighter, name)
    ? { type: "sourceFile", filePath: path.join(__dirname, "platform", lighter[name]) }
    : context.resolveRequest(context, name, platform);

if (process.env.DRAFT_BUILD) allowUnfinished(config);

module.exports = config;
