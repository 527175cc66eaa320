/** A push can start the app without its screens. */
export { receivePushesInBackground as receiveEarlyPushes } from "features/notifications";
