export { BellButton } from "./BellButton";
export { ring } from "./front/ring";
export { forgetMessages, markNoticesRead } from "./markNoticesRead";
export { NotificationManager } from "./NotificationManager";
export { NotificationProvider, NotificationsContext, useNotifications } from "./NotificationProvider";
export type { LeadingPushType } from "./notificationRoute";
export { receivePushesInBackground, setIncomingCallPushHandler } from "./notificationService";
