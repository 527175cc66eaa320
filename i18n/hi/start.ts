import app from "./app.json";
import auth from "./auth.json";
import common from "./common.json";
import networkBanner from "./networkBanner.json";

/** What can be read before the log-in. These texts come with the app, all others with the first other screen. */
export default { app, auth, common, networkBanner };
