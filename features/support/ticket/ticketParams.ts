export interface TicketParams {
  /** Screen or feature from which the form was opened. */
  entryPoint?: string;
  /** Subject of a complaint. */
  reportType?: "user" | "content";
  reportedUserId?: number;
  reportedUserName?: string;
  reportedContentType?: string;
  reportedContentId?: number | string;
  /** Turns the ticket into a question to this preacher. */
  targetPreacherId?: number;
  targetPreacherName?: string;
}
