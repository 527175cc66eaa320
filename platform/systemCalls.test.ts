import { NativeModules, Platform } from "react-native";
import { findSystemCalls } from "./systemCalls";

const mockListeners = new Map<string, (event: unknown) => void>();

jest.mock("react-native-callkeep", () => ({ default: {}, CONSTANTS: {} }));
jest.mock("react-native-voip-push-notification", () => ({
  default: {
    addEventListener: (name: string, listen: (event: unknown) => void) => mockListeners.set(name, listen),
    removeEventListener: (name: string) => mockListeners.delete(name),
    registerVoipToken: () => mockListeners.get("register")?.(""),
    onVoipNotificationCompleted: jest.fn(),
  },
}));
jest.mock("./buildValues", () => ({ buildValue: () => "1" }));

test("the VoIP token is passed on as soon as Apple provides it", () => {
  jest.replaceProperty(Platform, "OS", "ios");
  NativeModules.RNCallKeep = {};
  const [onPush, onToken] = [jest.fn(), jest.fn()];
  const stop = findSystemCalls()?.watchPushes?.(onPush, onToken);
  expect(onToken).not.toHaveBeenCalled();
  mockListeners.get("register")?.("a1b2");
  expect(onToken).toHaveBeenCalledWith("a1b2");
  mockListeners.get("notification")?.({ callUUID: "1" });
  expect(onPush).toHaveBeenCalledWith({ callUUID: "1" });
  stop?.();
  expect(mockListeners.size).toBe(0);
});
