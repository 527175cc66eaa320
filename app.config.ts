// Plain JavaScript inside: on Node 20 nothing strips types from this file before Expo runs it.
import { existsSync } from "node:fs";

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

// Crash reports need these two files from the Firebase console. A build without them sends none.
const firebase = { android: "google-services.json", ios: "GoogleService-Info.plist" };
const hasFirebase = Object.values(firebase).every((file) => existsSync(file));
const firebasePlugins = ["@react-native-firebase/app", "@react-native-firebase/crashlytics"];
// Its pods are there in any case, and want to be linked like this.
const linking = { useFrameworks: "static", forceStaticLinking: ["RNFBApp", "RNFBCrashlytics"] };

// What a phone build is told. A browser hears the same from the page that the server sends.
const settingNames = [
  ...["API_BASE_URL", "APP_ENV", "WEB_SITE_URL", "COUNTRIES_URL", "GEONAMES_URL", "GEONAMES_USERNAME"],
  ...["TERMS_URL_EN", "TERMS_URL_RU", "TERMS_URL_HI", "ACCOUNT_DELETION_URL"],
  ...["PRIVACY_POLICY_URL_EN", "PRIVACY_POLICY_URL_RU", "PRIVACY_POLICY_URL_HI"],
  ...["OPERATOR_NAME", "SUPPORT_EMAIL", "PRIVACY_EMAIL", "LEGAL_EMAIL", "VK_OAUTH_URL", "VK_ID_URL"],
  ...["NOMINATIM_URL", "VK_REDIRECT_URI", "FF_QUERY_LAYER", "FF_FLASHLIST_NEWS", "FF_FLASHLIST_SERVICES"],
];

// Xcode and Gradle ask for the app's code like this. Whatever isn't "production" offers the developer login, so a
// release has to say what it is.
const isPhoneRelease = process.argv.includes("export:embed") && process.env.NODE_ENV === "production";
if (isPhoneRelease && !["development", "production"].includes(process.env.APP_ENV ?? "")) {
  throw new Error('Set APP_ENV to "production" or "development" to build a release.');
}

export default {
  name: "Selvara",
  slug: "selvara",
  scheme: "selvara",
  version: "1.0.0",
  // What an iPhone says when it asks for camera, microphone, photos and position.
  locales: {
    en: "./i18n/permissions/en.json",
    ru: "./i18n/permissions/ru.json",
    hi: "./i18n/permissions/hi.json",
  },
  platforms: ["android", "ios", "web"],
  experiments: { reactCompiler: true },
  icon: "assets/icon.png",
  ios: {
    ...(hasFirebase && { googleServicesFile: firebase.ios }),
    infoPlist: { CFBundleAllowMixedLocalizations: true },
  },
  android: {
    ...(hasFirebase && { googleServicesFile: firebase.android }),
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
    ["expo-build-properties", { ios: linking }],
    ...(hasFirebase ? firebasePlugins : []),
  ],
  extra: Object.fromEntries(settingNames.map((name) => [name, process.env[name]])),
  web: { bundler: "metro", output: "single", favicon: "assets/favicon.png" },
};
