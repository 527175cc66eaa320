// Without type annotations: on Node 20, Expo runs this file as plain JavaScript.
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

// Android needs the font families listed; iOS reads them from the font files.
const androidFonts = Object.entries(fonts).map(([fontFamily, weights]) => ({
  fontFamily,
  fontDefinitions: Object.entries(weights).map(([weight, path]) => ({ path, weight: Number(weight) })),
}));
const iosFonts = Object.values(fonts).flatMap((weights) => Object.values(weights));

// Native launch screen, shown until the app's own animated splash is ready. That one starts without the logo: Android
// fades between the two (and crops the image to a circle of 192 dp), but iOS switches abruptly, so its image is empty.
const launchScreen = {
  backgroundColor: "#F8F3EA",
  android: { image: "assets/logo_tilak.png", imageWidth: 200 },
  ios: { image: "assets/empty.png" },
};

// Push notifications and crash reports need these two files from the Firebase console. Builds without them lack both.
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
// Keeps calls and audio running in the background.
const iosBackground = ["audio", "voip", ...(hasFirebase ? ["remote-notification"] : [])];
// Firebase's pods need static frameworks. Pods that depend on React-Core are linked as static libraries automatically;
// RNCallKeep depends on React only, so it is listed, too.
const linking = {
  useFrameworks: "static",
  forceStaticLinking: ["RNFBApp", "RNFBCrashlytics", "RNFBMessaging", "RNCallKeep"],
};

// Environment variables that are built into the phone app. Browsers get them with the page from the server.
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

// The developer login must not be part of a production build.
const isProduction = process.env.APP_ENV === "production";
if (!isProduction) settingNames.push("DEV_LOGIN_EMAIL", "DEV_LOGIN_PASSWORD", "DEV_LOGIN_MENTOR");

// VK's app returns to a URL scheme with our client id. So does Google's sign-in, on iPhones only.
const { VK_CLIENT_ID, VK_ANDROID_CLIENT_ID, VK_IOS_CLIENT_ID, GOOGLE_IOS_CLIENT_ID } = process.env;
const vkClientIds = {
  VK_ANDROID_CLIENT_ID: VK_ANDROID_CLIENT_ID || VK_CLIENT_ID || "51234567",
  VK_IOS_CLIENT_ID: VK_IOS_CLIENT_ID || VK_CLIENT_ID || "51234568",
  VK_CLIENT_ID: VK_CLIENT_ID || VK_IOS_CLIENT_ID || "51234568",
};
const schemes = ["selvara", `vk${vkClientIds.VK_ANDROID_CLIENT_ID}`, `vk${vkClientIds.VK_IOS_CLIENT_ID}`];
if (GOOGLE_IOS_CLIENT_ID) schemes.push(GOOGLE_IOS_CLIENT_ID.split(".").reverse().join("."));

// Redirect pages of VK and Telegram. They open in the app if the server verifies the domain (server/appLinks.ts).
const { host, protocol } = new URL(process.env.API_BASE_URL || "https://api.selvara.example");
const hasCallbackPages = protocol === "https:"; // a local server has no HTTPS
const callbackPages = {
  action: "VIEW",
  autoVerify: true,
  category: ["BROWSABLE", "DEFAULT"],
  data: ["vk", "telegram"].map((name) => ({ scheme: "https", host, path: `/auth/${name}/callback` })),
};

// Links to the website open in the app, too, mainly for invitations.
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

// Xcode and Gradle bundle the app's code with this command. Every other environment than "production" shows the
// developer login, so a release build must set it explicitly.
const isPhoneRelease = process.argv.includes("export:embed") && process.env.NODE_ENV === "production";
if (isPhoneRelease && !["development", "production"].includes(process.env.APP_ENV ?? "")) {
  throw new Error('Set APP_ENV to "production" or "development" to build a release.');
}

export default {
  name: "Selvara",
  slug: "selvara",
  scheme: schemes,
  version: "1.0.0",
  // Texts of the iOS permission dialogs.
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
    // HTTPS and WebRTC are exempt from export documentation. Without this, App Store Connect asks at each upload.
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
    "./scripts/androidStorage",
    ...(hasCallPushes ? ["./scripts/iosCallPushes"] : []),
    // The app only adds photos to the library. To pick them, it uses the system's photo picker, which needs no permission.
    ["expo-media-library", { granularPermissions: [] }],
    "@config-plugins/react-native-webrtc",
    // Otherwise Android stops playback soon after the app goes to the background.
    ["expo-audio", { enableBackgroundPlayback: true }],
    ["expo-video", { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
    ["expo-build-properties", { ios: linking }],
    ...(hasFirebase ? firebasePlugins : []),
  ],
  extra: { ...Object.fromEntries(settingNames.map((name) => [name, process.env[name]])), ...vkClientIds },
  web: { bundler: "metro", output: "single", favicon: "assets/favicon.png" },
};
