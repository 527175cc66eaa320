export type { Conversation } from "./inbox/Conversation";
export { chatInboxService } from "./inbox/chatInboxService";
export type { ChatMessage } from "./messages/ChatMessage";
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
export { ChatProvider, useChat } from "./state/ChatProvider";
