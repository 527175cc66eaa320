import { type ComponentType, createElement, type ReactNode } from "react";
import { createRoot } from "test-renderer";
import type { App } from "../world/app";
import { audioModulesOf } from "../world/audio";
import { gestureHandler, reanimated, worklets } from "./gestures";
import { stub } from "./stub";

/** The run of the app to which this code belongs. `world/app.ts` sets it. */
declare const app: App;
const { phone } = app;

const soon = <Result,>(work: () => Result) =>
  new Promise<Result>((resolve) => setTimeout(() => resolve(work()), 1));

const views = ["View", "Text", "ScrollView", "TextInput", "ActivityIndicator", "Switch", "StatusBar"];
const windowSize = { width: 360, height: 740, scale: 2, fontScale: 1 };
const draw =
  (name: string) =>
  ({ ref: _, ...props }: Record<string, unknown>) =>
    createElement(name, props);
type Inside = { children?: ReactNode | ((state: object) => ReactNode) };

const reactNative = {
  ...Object.fromEntries(views.map((name) => [name, draw(name)])),
  Pressable: ({ children, ...props }: Inside) =>
    createElement(
      "Pressable",
      props,
      typeof children === "function" ? children({ pressed: false }) : children,
    ),
  Modal: ({ visible, children }: { visible?: boolean; children?: ReactNode }) =>
    visible === false ? null : createElement("Modal", {}, children),
  Platform: {
    OS: phone.os,
    Version: 34,
    select: (choices: Record<string, unknown>) => choices[phone.os] ?? choices.native ?? choices.default,
  },
  NativeModules: { RNCallKeep: {} },
  StyleSheet: {
    create: (styles: object) => styles,
    flatten: (style: object) => style,
    absoluteFill: {},
    hairlineWidth: 1,
  },
  Dimensions: { get: () => windowSize, addEventListener: () => ({ remove() {} }) },
  PixelRatio: { get: () => 2, getFontScale: () => 1, roundToNearestPixel: (length: number) => length },
  Appearance: { getColorScheme: () => "light" },
  useWindowDimensions: () => windowSize,
  useColorScheme: () => "light",
  AppState: {
    get currentState() {
      return app.state;
    },
    addEventListener: (name: string, listener: (state: string) => void) => ({
      remove: name === "change" ? app.stateChanges.add(listener) : () => {},
    }),
  },
};

interface ListProps {
  data?: unknown[];
  renderItem: (row: { item: unknown; index: number }) => ReactNode;
  keyExtractor?: (item: unknown, index: number) => string;
  maintainVisibleContentPosition?: { startRenderingFromBottom?: boolean };
  ListHeaderComponent?: ReactNode;
  ListEmptyComponent?: ReactNode;
  ListFooterComponent?: ReactNode;
}
const List = draw("List");
const maxRows = 12;
/** Renders only as many rows as fit on a screen. */
function FlashList(list: ListProps) {
  const { data = [], renderItem, keyExtractor = (_, index) => String(index) } = list;
  const start = list.maintainVisibleContentPosition?.startRenderingFromBottom
    ? Math.max(0, data.length - maxRows)
    : 0;
  const rows = data.slice(start, start + maxRows).map((item, place) => {
    const index = start + place;
    return createElement("Row", { key: keyExtractor(item, index) }, renderItem({ item, index }));
  });
  const { ListHeaderComponent: header, ListEmptyComponent: empty, ListFooterComponent: footer } = list;
  return createElement(List, { ...list }, header, data.length > 0 ? rows : empty, footer);
}

const { store, files, network } = phone;
const readNetwork = () => ({
  isConnected: network.state !== "offline",
  type: network.state === "offline" ? "none" : network.type,
});

class File {
  readonly uri: string;
  constructor(...places: (string | { uri: string })[]) {
    this.uri = places.map((place) => (typeof place === "string" ? place : place.uri)).join("/");
  }
  get exists() {
    return [...files.keys()].some((name) => name === this.uri || name.startsWith(`${this.uri}/`));
  }
  get size() {
    return files.get(this.uri)?.length ?? 0;
  }
  create() {}
  list = () => [];
  copy(target: File) {
    const content = files.get(this.uri);
    if (!content) throw new Error(`There is no file ${this.uri}`);
    files.set(target.uri, content);
  }
  delete() {
    for (const name of [...files.keys()])
      if (name === this.uri || name.startsWith(`${this.uri}/`)) files.delete(name);
  }
  write(text: string) {
    files.set(this.uri, Buffer.from(text));
  }
  text = async () => String(Buffer.from(files.get(this.uri) ?? []));
}

const { ExpoAudio, ...audioModules } = audioModulesOf(app);

/** Replacements for native modules. Everything that isn't named here is a stub. */
const modules: Record<string, object> = {
  "react-native": reactNative,
  "react-native-screens": { ScreenStackItem: "Screen", FullWindowOverlay: "Modal" },
  "react-native-gesture-handler": gestureHandler,
  "react-native-reanimated": reanimated,
  "react-native-worklets": worklets,
  "@shopify/flash-list": { FlashList },
  expo: {
    registerRootComponent(Root: ComponentType) {
      const noteCrash = (error: unknown) => void phone.crashes.push(error);
      app.root = createRoot({ onCaughtError: noteCrash, onUncaughtError: noteCrash });
      app.root.render(<Root />);
    },
    requireNativeModule: () => ExpoAudio,
  },
  ...audioModules,
  "expo-constants": {
    default: {
      expoConfig: {
        extra: { API_BASE_URL: "http://server", TEST_CONTROLS: "1", UPDATE_PROMPT: "0", VOIP_PUSHES: "1" },
      },
    },
  },
  "expo-application": {
    nativeApplicationVersion: "1",
    getAndroidId: () => phone.name,
    getIosIdForVendorAsync: async () => phone.name,
  },
  "expo-file-system": { File, Directory: File, Paths: { document: "documents", cache: "cache" } },
  "expo-image-picker": {
    launchImageLibraryAsync: async () => ({
      assets: [{ ...phone.chosen, fileName: phone.chosen?.name, width: 100, height: 100 }],
    }),
  },
  "expo-image-manipulator": {
    SaveFormat: {},
    ImageManipulator: {
      manipulate: (uri: string) => ({
        renderAsync: async () => ({ saveAsync: async () => ({ uri }), release() {} }),
        release() {},
      }),
    },
  },
  "expo-document-picker": { getDocumentAsync: async () => ({ assets: [phone.chosen] }) },
  "@react-native-async-storage/async-storage": {
    default: {
      getItem: (key: string) => soon(() => store.get(key) ?? null),
      setItem: (key: string, value: string) => soon(() => void store.set(key, value)),
      removeItem: (key: string) => soon(() => void store.delete(key)),
      multiGet: (keys: string[]) => soon(() => keys.map((key) => [key, store.get(key) ?? null])),
      multiSet: (pairs: [string, string][]) =>
        soon(() => {
          for (const [key, value] of pairs) store.set(key, value);
        }),
      multiRemove: (keys: string[]) =>
        soon(() => {
          for (const key of keys) store.delete(key);
        }),
      getAllKeys: () => soon(() => [...store.keys()]),
    },
  },
  "react-native-mmkv": {
    createMMKV: ({ id }: { id: string }) => ({
      getString: (key: string) => store.get(`${id}:${key}`),
      getBoolean: (key: string) =>
        store.has(`${id}:${key}`) ? store.get(`${id}:${key}`) === "true" : undefined,
      set: (key: string, value: unknown) => void store.set(`${id}:${key}`, String(value)),
      remove: (key: string) => void store.delete(`${id}:${key}`),
      contains: (key: string) => store.has(`${id}:${key}`),
      getAllKeys: () =>
        [...store.keys()].filter((key) => key.startsWith(`${id}:`)).map((key) => key.slice(id.length + 1)),
    }),
  },
  "@react-native-community/netinfo": {
    default: {
      configure() {},
      fetch: async () => readNetwork(),
      addEventListener(listener: (state: object) => void) {
        void soon(() => listener(readNetwork()));
        return app.networkChanges.add(() => listener(readNetwork()));
      },
    },
  },
  "@livekit/react-native-webrtc": app.webRtc,
  "react-native-callkeep": {
    default: {
      setup: async () => {},
      setAvailable() {},
      displayIncomingCall: (callUUID: string) => void app.systemCalls.add(callUUID),
      reportEndCallWithUUID: (callUUID: string) => void app.systemCalls.delete(callUUID),
      addEventListener: (event: string, listener: (call: object) => void) => ({
        remove: app.systemCallPresses.add((name, callUUID) => name === event && listener({ callUUID })),
      }),
      getInitialEvents: async () => [],
      clearInitialEvents() {},
    },
  },
  "react-native-voip-push-notification": {
    default: {
      addEventListener(event: string, listener: (word: unknown) => void) {
        if (event === "notification") app.callPushes.add(listener);
        if (event === "register") void soon(() => listener(`${phone.name}, calls`));
      },
      removeEventListener() {},
      registerVoipToken() {},
      onVoipNotificationCompleted() {},
    },
  },
  "@react-native-firebase/app": { getApps: () => ["one"] },
  "@react-native-firebase/crashlytics": { setAttributes() {}, setUserId() {}, log() {}, recordError() {} },
  "@react-native-firebase/messaging": {
    AuthorizationStatus: { AUTHORIZED: 1 },
    requestPermission: async () => 1,
    getToken: async () => phone.name,
    getInitialNotification: async () => null,
    onTokenRefresh: () => () => {},
    onNotificationOpenedApp: () => () => {},
    onMessage: (_: unknown, listener: never) => app.pushes.add(listener),
    setBackgroundMessageHandler: (_: unknown, listener: never) => void app.backgroundPushes.add(listener),
  },
};

export const moduleOf = (name: string) =>
  modules[name] ? Object.setPrototypeOf({ __esModule: true, ...modules[name] }, stub) : stub;
