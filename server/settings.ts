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
}

export const usualSettings: Settings = {
  port: 0,
  host: "127.0.0.1",
  dataDir: ":memory:",
  webRoot: "build/web",
  accessTokenMinutes: 15,
  testControls: false,
  scene: "community",
};

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  return {
    ...usualSettings,
    port: Number(env.PORT || 8080),
    host: env.HOST || usualSettings.host,
    dataDir: env.DATA_DIR || "data",
    webRoot: env.WEB_ROOT || usualSettings.webRoot,
    accessTokenMinutes: Number(env.ACCESS_TOKEN_MINUTES || usualSettings.accessTokenMinutes),
    testControls: env.TEST_CONTROLS === "1",
    devOrigin: env.DEV_ORIGIN,
  };
}
