// Plain JavaScript inside: on Node 20 nothing strips types from this file before Expo runs it.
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

export default {
  name: "Selvara",
  slug: "selvara",
  scheme: "selvara",
  version: "1.0.0",
  platforms: ["android", "ios", "web"],
  experiments: { reactCompiler: true },
  icon: "assets/icon.png",
  android: {
    adaptiveIcon: {
      foregroundImage: "assets/icon_foreground.png",
      backgroundImage: "assets/icon_background.png",
      monochromeImage: "assets/icon_monochrome.png",
    },
  },
  plugins: [
    ["expo-font", { android: { fonts: androidFonts }, ios: { fonts: iosFonts } }],
    ["expo-splash-screen", launchScreen],
  ],
  web: { bundler: "metro", output: "single", favicon: "assets/favicon.png" },
};
