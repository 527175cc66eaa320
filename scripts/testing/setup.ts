import "react-native-gesture-handler/jestSetup";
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

/** Whatever is asked of these, they do nothing, and answer with another one like themselves. Their views are only names. */
const mockKit = (): object =>
  new Proxy(class {}, {
    get: (_, name) => (name === "then" ? undefined : /View$/.test(String(name)) ? name : mockKit()),
    apply: mockKit,
    construct: mockKit,
  });
for (const kit of [
  "@livekit/react-native-webrtc",
  "@react-native-community/datetimepicker",
  "expo-audio",
  "expo-camera",
  "expo-video",
  "react-native-incall-manager",
  "react-native-webview",
])
  jest.mock(kit, () => mockKit());

// What phones have and Node lacks.
globalThis.requestIdleCallback ??= setImmediate as never;
globalThis.cancelIdleCallback ??= clearImmediate as never;
globalThis.WebSocket ??= mockKit() as typeof WebSocket;
