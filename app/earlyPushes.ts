/** A push can start the app in the background, without its screens. */
export { receivePushesInBackground as receiveEarlyPushes } from "features/notifications";
