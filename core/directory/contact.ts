/** Another user, as the directory shows them. */
export interface Contact {
  ID: number;
  spiritualName?: string;
  karmicName?: string;
  nickname?: string;
  nicknameDisplay?: string;
  email?: string;
  avatarUrl?: string;
  lastSeen?: string;
  identity?: string;
  city?: string;
  country?: string;
  yatra?: string;
  /** The account was deleted. What other users wrote to it remains, under a placeholder name. */
  isDeleted?: boolean;
}

export interface ContactsPage {
  items: Contact[];
  hasMore: boolean;
  nextCursor?: number;
  total: number;
}
