import "react-native-gesture-handler/jestSetup";
import { setUpTests } from "react-native-reanimated";

setUpTests();

// Packages with native code that bring their own mocks.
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
// With this import mocked, react-native-mmkv keeps its values in memory under Jest.
jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));

/** Mock whose properties and results are mocks too, and do nothing. Its views render as plain elements. */
const mockPackage = (): object =>
  new Proxy(class {}, {
    get: (_, name) => (name === "then" ? undefined : /View$/.test(String(name)) ? name : mockPackage()),
    apply: mockPackage,
    construct: mockPackage,
  });
for (const name of [
  "@livekit/react-native-webrtc",
  "@react-native-community/datetimepicker",
  "expo-audio",
  "expo-camera",
  "expo-video",
  "react-native-incall-manager",
  "react-native-webview",
])
  jest.mock(name, () => mockPackage());

// Globals that exist on phones but not in Node.
globalThis.requestIdleCallback ??= setImmediate as never;
globalThis.cancelIdleCallback ??= clearImmediate as never;
globalThis.WebSocket ??= mockPackage() as typeof WebSocket;
