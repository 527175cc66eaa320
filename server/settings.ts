import type { Scene } from "./seeds/scenes";

export interface Settings {
  /** 0 takes any free port. */
  port: number;
  host: string;
  /** The folder of database and uploads, or ":memory:" for a server that forgets everything when it ends. */
  dataDir: string;
  /** The built browser app. */
  webRoot: string;
  accessTokenMinutes: number;
  testControls: boolean;
  /** What a server without accounts begins with. */
  scene: Scene;
  /** The address of the bundler in development, whose pages may call this server too. */
  devOrigin?: string;
  /** Map tiles, as "https://.../{z}/{x}/{y}.png". Without it the server draws a plain map itself. */
  tileUrl?: string;
  /** What the page tells the app, by the names that a phone build takes them in. */
  appSettings: Record<string, string>;
}

export const usualSettings: Settings = {
  port: 0,
  host: "127.0.0.1",
  dataDir: ":memory:",
  webRoot: "build/web",
  accessTokenMinutes: 15,
  testControls: false,
  scene: "community",
  appSettings: {},
};

const appSettingNames = [
  "APP_ENV",
  "WEB_SITE_URL",
  "COUNTRIES_URL",
  "GEONAMES_URL",
  "GEONAMES_USERNAME",
  "NOMINATIM_URL",
  "VK_REDIRECT_URI",
  "FF_QUERY_LAYER",
  "FF_FLASHLIST_NEWS",
  "FF_FLASHLIST_SERVICES",
];

/** Each of them has a line in `.env.example`. An empty one counts as not set. */
export function readSettings(env: NodeJS.ProcessEnv): Settings {
  return {
    ...usualSettings,
    port: Number(env.PORT || 8080),
    host: env.HOST || usualSettings.host,
    dataDir: env.DATA_DIR || "data",
    webRoot: env.WEB_ROOT || usualSettings.webRoot,
    accessTokenMinutes: Number(env.ACCESS_TOKEN_MINUTES || usualSettings.accessTokenMinutes),
    testControls: env.TEST_CONTROLS === "1",
    devOrigin: env.DEV_ORIGIN || undefined,
    tileUrl: env.TILE_URL || undefined,
    appSettings: Object.fromEntries(
      appSettingNames.flatMap((name) => (env[name] ? [[name, env[name]]] : [])),
    ),
  };
}
