import { setUpTests } from "react-native-reanimated";

setUpTests();

// The native half of these kits is missing here; each brings its own stand-in.
jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
jest.mock("@react-native-community/netinfo", () =>
  require("@react-native-community/netinfo/jest/netinfo-mock"),
);
jest.mock("react-native-keyboard-controller", () => require("react-native-keyboard-controller/jest"));
jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);
// react-native-mmkv keeps its values in memory under Jest, once this import succeeds.
jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));
jest.mock("expo-audio", () => ({}));
jest.mock("expo-camera", () => ({}));
jest.mock("expo-video", () => ({ VideoView: "VideoView" }));
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
