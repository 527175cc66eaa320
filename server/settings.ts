import type { LegalRuntimeConfig } from "features/account/legal/legalConfig";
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
  /** The relays of calls, as "turn:host:3478", with commas between them, and the secret that they share with us. */
  turnUrls?: string;
  turnSecret: string;
  /** The media server of rooms' video calls, as "wss://...", and the key and secret with which it lets people in. */
  sfuUrl?: string;
  sfuKey?: string;
  sfuSecret?: string;
  /** A language model behind an interface like OpenAI's, as "https://.../v1", its key, and which model to ask for. */
  assistantUrl?: string;
  assistantKey: string;
  assistantModel: string;
  /** Whether learners can talk with the tutor. */
  isTutorOn: boolean;
  /** Who signs the apps whose links this server vouches for: Android's certificates, with commas, and the team at Apple. */
  androidCertificates?: string;
  appleTeam?: string;
  /** The zone of the clock by which services are booked, and how much of a booking's price the community keeps. */
  timeZone: string;
  serviceFeePercent: number;
  /** For how long a video circle is shown round. */
  circleMinutes: number;
  /** What the legal documents say about whoever runs this server. */
  legal: LegalRuntimeConfig;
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
    turnUrls: env.TURN_URLS || undefined,
    turnSecret: env.TURN_SECRET || "",
    sfuUrl: env.SFU_URL || undefined,
    sfuKey: env.SFU_KEY || undefined,
    sfuSecret: env.SFU_SECRET || undefined,
    assistantUrl: env.ASSISTANT_URL || undefined,
    assistantKey: env.ASSISTANT_KEY || "",
    assistantModel: env.ASSISTANT_MODEL || usualSettings.assistantModel,
    isTutorOn: env.TUTOR !== "0",
    androidCertificates: env.ANDROID_CERTIFICATES || undefined,
    appleTeam: env.APPLE_TEAM || undefined,
    timeZone: env.SERVICE_TIME_ZONE || usualSettings.timeZone,
    serviceFeePercent: Number(env.SERVICE_FEE_PERCENT || usualSettings.serviceFeePercent),
    circleMinutes: Number(env.CIRCLE_MINUTES || usualSettings.circleMinutes),
    legal: readLegal(env),
    appSettings: pickAppSettings(env),
  };
}

function pickAppSettings(env: NodeJS.ProcessEnv): Record<string, string> {
  const settings = appSettingNames.flatMap((name) => {
    const value = env[name];
    // The account behind the developer's button is nothing for everybody's eyes.
    const isHidden = env.APP_ENV === "production" && name.startsWith("DEV_LOGIN");
    return value && !isHidden ? [[name, value]] : [];
  });
  return Object.fromEntries(settings);
}

function readLegal(env: NodeJS.ProcessEnv): LegalRuntimeConfig {
  const { retentionDays, ...usual } = usualSettings.legal;
  return {
    operatorFullName: env.OPERATOR_NAME || usual.operatorFullName,
    supportEmail: env.SUPPORT_EMAIL || usual.supportEmail,
    privacyEmail: env.PRIVACY_EMAIL || usual.privacyEmail,
    legalEmail: env.LEGAL_EMAIL || usual.legalEmail,
    retentionDays: {
      account: Number(env.ACCOUNT_RETENTION_DAYS || retentionDays.account),
      media: Number(env.MEDIA_RETENTION_DAYS || retentionDays.media),
      logs: Number(env.LOG_RETENTION_DAYS || retentionDays.logs),
      legalTax: Number(env.LEGAL_TAX_RETENTION_DAYS || retentionDays.legalTax),
    },
  };
}
