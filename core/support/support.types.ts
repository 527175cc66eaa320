export interface SupportConfig {
  appEntryEnabled?: boolean;
  appEntryRolloutPercent?: number;
  appEntryEligible?: boolean;
  telegramBotUrl?: string;
  channelUrl?: string;
  slaTextRu?: string;
  slaTextEn?: string;
  slaTextHi?: string;
  languages?: string[];
  channels?: { telegram?: boolean; inAppTicket?: boolean };
}

export interface SupportTicketRequest {
  subject: string;
  message: string;
  contact: string;
  name: string;
  entryPoint: string;
  /** What a complaint is about. */
  reportType?: "user" | "content";
  reportedUserId?: number;
  reportedContentType?: string;
  reportedContentId?: number | string;
  /** Makes the ticket a question to this preacher. */
  targetPreacherId?: number;
  attachmentUrl: string;
  attachmentMimeType: string;
  /** Sent twice, it is still one ticket. */
  clientRequestId: string;
  devicePlatform: string;
  deviceOs: string;
  deviceOsVersion: string;
}

export interface CreatedSupportTicket {
  conversation: { ID: number; ticketNumber: string };
}

export interface SupportTicket {
  ID: number;
  ticketNumber: string;
  subject: string;
  status: string;
  channel: string;
  lastMessagePreview: string;
  lastMessageAt: string;
  UpdatedAt: string;
  unreadCount: number;
  entryPoint: string;
}

export interface SupportMessage {
  ID: number;
  /** "outbound" is what the user wrote. */
  direction: "outbound" | "inbound";
  text: string;
  caption: string;
  mediaUrl: string;
  source: string;
  sentAt: string;
  CreatedAt: string;
}

export interface SupportConversation {
  ticket: SupportTicket;
  messages: SupportMessage[];
}

export interface SupportMessageRequest {
  message: string;
  attachmentUrl: string;
  attachmentMimeType: string;
  devicePlatform: string;
  deviceOs: string;
  deviceOsVersion: string;
}

export interface SupportAttachment {
  url: string;
  contentType: string;
}

export interface PreacherQuestion {
  id: number;
  subject: string;
  excerpt: string;
  voteCount: number;
  myVote: boolean;
  createdAt: string;
}

export interface QuestionVote {
  voted: boolean;
  votes: number;
}
