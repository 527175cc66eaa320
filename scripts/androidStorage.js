const { withGradleProperties } = require("expo/config-plugins");

const size = { type: "property", key: "AsyncStorage_db_size_in_MB", value: "100" };

/** Room for everything in `asyncStore`. The default of 6 MB is full after several hundred answers of the assistant. */
module.exports = (config) =>
  withGradleProperties(config, (properties) => {
    properties.modResults = [...properties.modResults.filter(({ key }) => key !== size.key), size];
    return properties;
  });
