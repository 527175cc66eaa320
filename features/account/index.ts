export { isTelegramAuthCallbackUrl, isVKAuthCallbackUrl } from "./callbackLinks";
