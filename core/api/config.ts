import { buildValue } from "platform/buildValues";
import { Platform } from "react-native";

const PRODUCTION_URL = "https://api.selvara.example";
/** The emulator's alias for the computer it runs on. */
const EMULATOR_HOST_URL = "http://10.0.2.2:8000";

export const API_BASE_URL = findServer();
export const API_PATH = `${API_BASE_URL}/api`;
export const WS_PATH = API_PATH.replace("http", "ws");
/** The website whose links open the app. */
export const WEB_SITE_URL = buildValue("WEB_SITE_URL") || "https://selvara.example";
export const APP_ENV = buildValue("APP_ENV") || "development";

function findServer(): string {
  const chosen = buildValue("API_BASE_URL");
  if (!chosen || chosen === "undefined" || chosen === "null") {
    return Platform.OS === "android" ? EMULATOR_HOST_URL : PRODUCTION_URL;
  }
  // On an iPhone, localhost is the phone itself.
  const isLocal = Platform.OS === "ios" && /127\.0\.0\.1|localhost/i.test(chosen);
  return isLocal ? PRODUCTION_URL : chosen;
}
