export interface TicketParams {
  /** Where the person came from. */
  entryPoint?: string;
  /** What a complaint is about. */
  reportType?: "user" | "content";
  reportedUserId?: number;
  reportedUserName?: string;
  reportedContentType?: string;
  reportedContentId?: number | string;
  /** Makes the ticket a question to this preacher. */
  targetPreacherId?: number;
  targetPreacherName?: string;
}
