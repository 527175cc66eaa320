/** Another user as the directory shows them. */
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
  /** They have left. Only what others have written to them is still there, under a name that says so. */
  isDeleted?: boolean;
}

export interface ContactsPage {
  items: Contact[];
  hasMore: boolean;
  nextCursor?: number;
  total: number;
}
