import { NativeModules, Platform } from "react-native";
import { buildValue } from "./buildValues";
import type { FindSystemCalls, SystemCalls } from "./systemCalls.types";

type CallKit = typeof import("react-native-callkeep");
type PushKit = typeof import("react-native-voip-push-notification");

let found: SystemCalls | undefined;

/** Only on iPhones, and only if the build contains the native module: elsewhere importing the package throws. */
export const findSystemCalls: FindSystemCalls = () => {
  if (Platform.OS !== "ios" || !NativeModules.RNCallKeep) return undefined;
  found ??= createSystemCalls(require("react-native-callkeep"));
  return found;
};

function createSystemCalls({ default: native, CONSTANTS }: CallKit): SystemCalls {
  return {
    async setUp(appName) {
      // The types also require the options for Android.
      const options = { ios: { appName, supportsVideo: true } } as Parameters<typeof native.setup>[0];
      await native.setup(options);
      native.setAvailable(true);
    },
    show: ({ callUUID, handle, callerName }) =>
      native.displayIncomingCall(callUUID, handle, callerName, "generic", true),
    end: (callUUID) => native.reportEndCallWithUUID(callUUID, CONSTANTS.END_CALL_REASONS.REMOTE_ENDED),

    watch(onAnswer, onEnd) {
      const answers = native.addEventListener("answerCall", ({ callUUID }) => onAnswer(callUUID));
      const ends = native.addEventListener("endCall", ({ callUUID }) => onEnd(callUUID));
      void native.getInitialEvents().then((events) => {
        for (const { name, data } of events) {
          if (name === "RNCallKeepPerformAnswerCallAction") onAnswer(data.callUUID);
          if (name === "RNCallKeepPerformEndCallAction") onEnd(data.callUUID);
        }
        native.clearInitialEvents();
      });
      return () => {
        answers.remove();
        ends.remove();
      };
    },

    // Other builds don't handle these pushes, and iOS would terminate them at the first one: scripts/iosCallPushes.js
    watchPushes: buildValue("VOIP_PUSHES") === "1" ? watchPushes : undefined,
  };
}

const watchPushes: SystemCalls["watchPushes"] = (onPush, onToken) => {
  const { default: native }: PushKit = require("react-native-voip-push-notification");
  const receive = (push: { uuid?: string; callUUID?: string; data?: { uuid?: string } }) => {
    const notice = push.data ?? push;
    onPush(notice);
    const uuid = push.uuid || push.callUUID || notice.uuid;
    if (uuid) native.onVoipNotificationCompleted(uuid);
  };
  native.addEventListener("notification", receive);
  native.addEventListener("didLoadWithEvents", (events) => {
    for (const { name, data } of events)
      if (name === native.RNVoipPushRemoteNotificationReceivedEvent) receive(data as object);
  });
  native.addEventListener("register", (token) => token && onToken(token));
  native.registerVoipToken(); // fires "register" again; on the first start the token is empty until Apple has responded
  return () => {
    native.removeEventListener("register");
    native.removeEventListener("notification");
    native.removeEventListener("didLoadWithEvents");
  };
};
