const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// What was built with other settings must not come back out of the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp);

module.exports = config;
