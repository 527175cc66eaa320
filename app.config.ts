// Plain JavaScript inside: on Node 20 nothing strips types from this file before Expo runs it.
import { existsSync, readFileSync } from "node:fs";

const google = "node_modules/@expo-google-fonts";
const fonts = {
  Nunito: {
    400: `${google}/nunito/400Regular/Nunito_400Regular.ttf`,
    600: `${google}/nunito/600SemiBold/Nunito_600SemiBold.ttf`,
    700: `${google}/nunito/700Bold/Nunito_700Bold.ttf`,
  },
  "Playfair Display": { 700: `${google}/playfair-display/700Bold/PlayfairDisplay_700Bold.ttf` },
  Cinzel: {
    400: `${google}/cinzel/400Regular/Cinzel_400Regular.ttf`,
    700: `${google}/cinzel/700Bold/Cinzel_700Bold.ttf`,
  },
};

// Android learns the families from here, iOS reads them in the files.
const androidFonts = Object.entries(fonts).map(([fontFamily, weights]) => ({
  fontFamily,
  fontDefinitions: Object.entries(weights).map(([weight, path]) => ({ path, weight: Number(weight) })),
}));
const iosFonts = Object.values(fonts).flatMap((weights) => Object.values(weights));

// What the phone shows until the app's own splash can move, which begins without the logo. Android fades from one to
// the other and cuts its picture to a circle of 192 points. iOS only swaps them, so its picture is an empty one.
const launchScreen = {
  backgroundColor: "#F8F3EA",
  android: { image: "assets/logo_tilak.png", imageWidth: 200 },
  ios: { image: "assets/empty.png" },
};

// Pushes and crash reports need these two files from the Firebase console. A build without them does without.
const firebase = { android: "google-services.json", ios: "GoogleService-Info.plist" };
const hasFirebase = Object.values(firebase).every((file) => existsSync(file));
const firebasePlugins = [
  "@react-native-firebase/app",
  "@react-native-firebase/crashlytics",
  "./scripts/androidNotices",
];
const hasCallPushes = process.env.VOIP_PUSHES === "1";
const iosPushes = {
  entitlements: { "aps-environment": process.env.APP_ENV === "production" ? "production" : "development" },
};
// Calls go on when the app is left.
const iosBackground = ["audio", "voip", ...(hasFirebase ? ["remote-notification"] : [])];
// Its pods want to be linked like this. Pods that name React-Core become plain libraries by themselves: RNCallKeep names
// only React.
const linking = {
  useFrameworks: "static",
  forceStaticLinking: ["RNFBApp", "RNFBCrashlytics", "RNFBMessaging", "RNCallKeep"],
};

// What a phone build is told. A browser hears the same from the page that the server sends.
const settingNames = [
  ...["API_BASE_URL", "APP_ENV", "WEB_SITE_URL", "COUNTRIES_URL", "GEONAMES_URL", "GEONAMES_USERNAME"],
  ...["TERMS_URL_EN", "TERMS_URL_RU", "TERMS_URL_HI", "ACCOUNT_DELETION_URL"],
  ...["PRIVACY_POLICY_URL_EN", "PRIVACY_POLICY_URL_RU", "PRIVACY_POLICY_URL_HI"],
  ...["OPERATOR_NAME", "SUPPORT_EMAIL", "PRIVACY_EMAIL", "LEGAL_EMAIL", "VK_OAUTH_URL", "VK_ID_URL"],
  ...["SIGN_IN_WITH", "UPDATE_PROMPT", "GOOGLE_WEB_CLIENT_ID", "GOOGLE_IOS_CLIENT_ID", "VK_SCOPE"],
  ...["NOMINATIM_URL", "VK_REDIRECT_URI", "FF_QUERY_LAYER", "FF_FLASHLIST_NEWS", "FF_FLASHLIST_SERVICES"],
  ...[
    "MEDIA_CDN_URL",
    "MEDIA_STORAGE_URL",
    "VIDEO_EMBED_URL",
    "SUPPORT_CHAT_URL",
    "WHATSAPP_URL",
    "PLACEHOLDER_ARTWORK_URL",
    "PUSH_URL",
    "VOIP_PUSHES",
    "MAPS_WEB_URL",
    "MAP_LIBRARY_URL",
    "NAVIGATOR_HOST",
  ],
];

// The account behind the developer's button has no business in what people get.
const isProduction = process.env.APP_ENV === "production";
if (!isProduction) settingNames.push("DEV_LOGIN_EMAIL", "DEV_LOGIN_PASSWORD", "DEV_LOGIN_MENTOR");

// Our numbers at VK, whose phone apps come back to addresses that begin with them. Google's come back on iPhones only.
const { VK_CLIENT_ID, VK_ANDROID_CLIENT_ID, VK_IOS_CLIENT_ID, GOOGLE_IOS_CLIENT_ID } = process.env;
const vkNumbers = {
  VK_ANDROID_CLIENT_ID: VK_ANDROID_CLIENT_ID || VK_CLIENT_ID || "51234567",
  VK_IOS_CLIENT_ID: VK_IOS_CLIENT_ID || VK_CLIENT_ID || "51234568",
  VK_CLIENT_ID: VK_CLIENT_ID || VK_IOS_CLIENT_ID || "51234568",
};
const schemes = ["selvara", `vk${vkNumbers.VK_ANDROID_CLIENT_ID}`, `vk${vkNumbers.VK_IOS_CLIENT_ID}`];
if (GOOGLE_IOS_CLIENT_ID) schemes.push(GOOGLE_IOS_CLIENT_ID.split(".").reverse().join("."));

// Where VK and Telegram send people back to. The app opens in place of the page, if the server vouches for it.
const { host, protocol } = new URL(process.env.API_BASE_URL || "https://api.selvara.example");
const hasCallbackPages = protocol === "https:"; // which a server at home isn't
const callbackPages = {
  action: "VIEW",
  autoVerify: true,
  category: ["BROWSABLE", "DEFAULT"],
  data: ["vk", "telegram"].map((name) => ({ scheme: "https", host, path: `/auth/${name}/callback` })),
};

// Links on the web site open the app, too: invitations, above all.
const site = new URL(process.env.WEB_SITE_URL || "https://selvara.example");
const siteHosts = site.protocol === "https:" ? [site.host, `www.${site.host}`] : [];
const linkedPaths = Array.from(JSON.parse(readFileSync("app/linkedPaths.json", "utf8")), String);
const sitePages = {
  ...callbackPages,
  data: siteHosts.flatMap((siteHost) =>
    linkedPaths.map((path) => ({ scheme: "https", host: siteHost, pathPrefix: `/${path}` })),
  ),
};
const intentFilters = [
  ...(hasCallbackPages ? [callbackPages] : []),
  ...(siteHosts.length > 0 ? [sitePages] : []),
];
const linkedHosts = new Set([...(hasCallbackPages ? [host] : []), ...siteHosts]);

// Xcode and Gradle ask for the app's code like this. Whatever isn't "production" offers the developer login, so a
// release has to say what it is.
const isPhoneRelease = process.argv.includes("export:embed") && process.env.NODE_ENV === "production";
if (isPhoneRelease && !["development", "production"].includes(process.env.APP_ENV ?? "")) {
  throw new Error('Set APP_ENV to "production" or "development" to build a release.');
}

export default {
  name: "Selvara",
  slug: "selvara",
  scheme: schemes,
  version: "1.0.0",
  // What an iPhone says when it asks for camera, microphone, photos and position.
  locales: {
    en: "./i18n/permissions/en.json",
    ru: "./i18n/permissions/ru.json",
    hi: "./i18n/permissions/hi.json",
  },
  platforms: ["android", "ios", "web"],
  experiments: { reactCompiler: true },
  userInterfaceStyle: "automatic",
  icon: "assets/icon.png",
  ios: {
    bundleIdentifier: "com.selvara.app",
    // Https and the calls' own encryption need no papers. Without this each upload to the store asks for them.
    config: { usesNonExemptEncryption: false },
    ...(hasFirebase && { googleServicesFile: firebase.ios }),
    associatedDomains: [...linkedHosts].map((linkedHost) => `applinks:${linkedHost}`),
    ...((hasFirebase || hasCallPushes) && iosPushes),
    infoPlist: { CFBundleAllowMixedLocalizations: true, UIBackgroundModes: iosBackground },
  },
  android: {
    package: "com.selvara.app",
    ...(hasFirebase && { googleServicesFile: firebase.android }),
    intentFilters,
    adaptiveIcon: {
      foregroundImage: "assets/icon_foreground.png",
      backgroundImage: "assets/icon_background.png",
      monochromeImage: "assets/icon_monochrome.png",
    },
  },
  plugins: [
    ["expo-font", { android: { fonts: androidFonts }, ios: { fonts: iosFonts } }],
    ["expo-splash-screen", launchScreen],
    "./scripts/androidDownloads",
    "./scripts/androidCalls",
    ...(hasCallPushes ? ["./scripts/iosCallPushes"] : []),
    // The app only adds photos to the library; it picks them through the system.
    ["expo-media-library", { granularPermissions: [] }],
    "@config-plugins/react-native-webrtc",
    // Without these Android ends a sound soon after the app is left.
    ["expo-audio", { enableBackgroundPlayback: true }],
    ["expo-video", { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
    ["expo-build-properties", { ios: linking }],
    ...(hasFirebase ? firebasePlugins : []),
  ],
  extra: { ...Object.fromEntries(settingNames.map((name) => [name, process.env[name]])), ...vkNumbers },
  web: { bundler: "metro", output: "single", favicon: "assets/favicon.png" },
};
