const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");
const { allowUnfinished } = require("./scripts/draft/metro");

const config = getDefaultConfig(__dirname);

// What was built with other settings must not come back out of the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp);

if (process.env.DRAFT_BUILD) allowUnfinished(config);

module.exports = config;
