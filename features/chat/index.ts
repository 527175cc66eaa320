export { AssistantChatButton } from "./assistant/AssistantChatButton";
export { ragService } from "./assistant/asking/ragService";
export { SettingsDrawer } from "./assistant/drawer/SettingsDrawer";
export { openAssistant } from "./assistant/openAssistant";
export { personaPictures, useAssistantType } from "./assistant/personas";
export {
  type AiNavigationMeta,
  handleAiBackNavigation,
  withAiNavigationMeta,
} from "./assistant/sources/aiNavigation";
export type { SourceAddress } from "./assistant/sources/sourceRoute";
export type { Conversation } from "./inbox/Conversation";
export { chatInboxService } from "./inbox/chatInboxService";
export { useUnreadMessages } from "./inbox/useUnreadMessages";
export {
  type ChatPreference,
  type MediaPresignAnswer,
  type MessageCursorPage,
  type MessageHistoryPage,
  messageService,
  type TranscriptionBilling,
  type TranscriptionQuote,
  type TranscriptionResult,
} from "./messages/messageService";
export { ChatProvider } from "./state/ChatProvider";
