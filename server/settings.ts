import type { LegalRuntimeConfig } from "features/account/legal/legalConfig";
import type { Scene } from "./seeds/scenes";

export interface Settings {
  /** 0 for any free port. */
  port: number;
  host: string;
  /** The folder for database and uploads, or ":memory:" for a server that keeps nothing. */
  dataDir: string;
  /** The built browser app. */
  webRoot: string;
  accessTokenMinutes: number;
  testControls: boolean;
  /** The initial data of a server without accounts. */
  scene: Scene;
  /** The origin of the bundler in development, whose pages may call this server (CORS). */
  devOrigin?: string;
  /** URL template for map tiles: "https://.../{z}/{x}/{y}.png". Without it, the server draws a plain map itself. */
  tileUrl?: string;
  /** TURN servers for calls, comma-separated: "turn:host:3478". They share the secret with this server. */
  turnUrls?: string;
  turnSecret: string;
  /** The media server for video calls in rooms ("wss://..."), with its API key and secret. */
  sfuUrl?: string;
  sfuKey?: string;
  sfuSecret?: string;
  /** A language model with an API compatible with OpenAI's ("https://.../v1"), its key and the model's name. */
  assistantUrl?: string;
  assistantKey: string;
  assistantModel: string;
  /** Whether the tutor in courses is available. */
  isTutorOn: boolean;
  /** For verified app links: the Android certificates, comma-separated, and the Apple team id. */
  androidCertificates?: string;
  appleTeam?: string;
  /** The default time zone, and the percentage of a booking's price that the community keeps. */
  timeZone: string;
  serviceFeePercent: number;
  /** The lifetime of a video circle. */
  circleMinutes: number;
  /** Details about the server's operator for the legal documents. */
  legal: LegalRuntimeConfig;
  /** Settings that the page passes to the app, with the names used in phone builds. */
  appSettings: Record<string, string>;
}

export const defaultSettings: Settings = {
  port: 0,
  host: "127.0.0.1",
  dataDir: ":memory:",
  webRoot: "build/web",
  accessTokenMinutes: 15,
  testControls: false,
  scene: "community",
  turnSecret: "",
  assistantKey: "",
  assistantModel: "auto",
  isTutorOn: true,
  timeZone: "Europe/Moscow",
  serviceFeePercent: 10,
  circleMinutes: 60,
  legal: {
    operatorFullName: "Private individual / Физическое лицо / निजी व्यक्ति",
    supportEmail: "support@selvara.example",
    privacyEmail: "privacy@selvara.example",
    legalEmail: "legal@selvara.example",
    retentionDays: { account: 30, media: 30, logs: 365, legalTax: 1825 },
  },
  appSettings: {},
};

const appSettingNames = [
  "APP_ENV",
  "WEB_SITE_URL",
  "TERMS_URL_EN",
  "TERMS_URL_RU",
  "TERMS_URL_HI",
  "PRIVACY_POLICY_URL_EN",
  "PRIVACY_POLICY_URL_RU",
  "PRIVACY_POLICY_URL_HI",
  "ACCOUNT_DELETION_URL",
  "COUNTRIES_URL",
  "GEONAMES_URL",
  "GEONAMES_USERNAME",
  "NOMINATIM_URL",
  "MEDIA_CDN_URL",
  "MEDIA_STORAGE_URL",
  "VIDEO_EMBED_URL",
  "SUPPORT_CHAT_URL",
  "WHATSAPP_URL",
  "PLACEHOLDER_ARTWORK_URL",
  "MAPS_WEB_URL",
  "MAP_LIBRARY_URL",
  "NAVIGATOR_HOST",
  "VK_REDIRECT_URI",
  "VK_OAUTH_URL",
  "VK_ID_URL",
  "VK_CLIENT_ID",
  "VK_SCOPE",
  "DEV_LOGIN_EMAIL",
  "DEV_LOGIN_PASSWORD",
  "DEV_LOGIN_MENTOR",
  "OPERATOR_NAME",
  "SUPPORT_EMAIL",
  "PRIVACY_EMAIL",
  "LEGAL_EMAIL",
  "FF_QUERY_LAYER",
  "FF_FLASHLIST_NEWS",
  "FF_FLASHLIST_SERVICES",
];

/** Each setting has a line in `.env.example`. An empty value counts as not set. */
export function readSettings(env: NodeJS.ProcessEnv): Settings {
  return {
    ...defaultSettings,
    port: Number(env.PORT || 8080),
    host: env.HOST || defaultSettings.host,
    dataDir: env.DATA_DIR || "data",
    webRoot: env.WEB_ROOT || defaultSettings.webRoot,
    accessTokenMinutes: Number(env.ACCESS_TOKEN_MINUTES || defaultSettings.accessTokenMinutes),
    testControls: env.TEST_CONTROLS === "1",
    devOrigin: env.DEV_ORIGIN || undefined,
    tileUrl: env.TILE_URL || undefined,
    turnUrls: env.TURN_URLS || undefined,
    turnSecret: env.TURN_SECRET || "",
    sfuUrl: env.SFU_URL || undefined,
    sfuKey: env.SFU_KEY || undefined,
    sfuSecret: env.SFU_SECRET || undefined,
    assistantUrl: env.ASSISTANT_URL || undefined,
    assistantKey: env.ASSISTANT_KEY || "",
    assistantModel: env.ASSISTANT_MODEL || defaultSettings.assistantModel,
    isTutorOn: env.TUTOR !== "0",
    androidCertificates: env.ANDROID_CERTIFICATES || undefined,
    appleTeam: env.APPLE_TEAM || undefined,
    timeZone: env.SERVICE_TIME_ZONE || defaultSettings.timeZone,
    serviceFeePercent: Number(env.SERVICE_FEE_PERCENT || defaultSettings.serviceFeePercent),
    circleMinutes: Number(env.CIRCLE_MINUTES || defaultSettings.circleMinutes),
    legal: readLegal(env),
    appSettings: pickAppSettings(env),
  };
}

function pickAppSettings(env: NodeJS.ProcessEnv): Record<string, string> {
  const settings = appSettingNames.flatMap((name) => {
    const value = env[name];
    // The credentials of the developers' sign-in button must not reach a production page.
    const isHidden = env.APP_ENV === "production" && name.startsWith("DEV_LOGIN");
    return value && !isHidden ? [[name, value]] : [];
  });
  return Object.fromEntries(settings);
}

function readLegal(env: NodeJS.ProcessEnv): LegalRuntimeConfig {
  const { retentionDays, ...defaults } = defaultSettings.legal;
  return {
    operatorFullName: env.OPERATOR_NAME || defaults.operatorFullName,
    supportEmail: env.SUPPORT_EMAIL || defaults.supportEmail,
    privacyEmail: env.PRIVACY_EMAIL || defaults.privacyEmail,
    legalEmail: env.LEGAL_EMAIL || defaults.legalEmail,
    retentionDays: {
      account: Number(env.ACCOUNT_RETENTION_DAYS || retentionDays.account),
      media: Number(env.MEDIA_RETENTION_DAYS || retentionDays.media),
      logs: Number(env.LOG_RETENTION_DAYS || retentionDays.logs),
      legalTax: Number(env.LEGAL_TAX_RETENTION_DAYS || retentionDays.legalTax),
    },
  };
}
