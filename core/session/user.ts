/** The signed-in user as the server returns it. The session keeps the whole record, including unknown fields. */
export interface User {
  ID: number;
  role?: string;
  godModeEnabled?: boolean;
  isProfileComplete?: boolean;
  isTourCompleted?: boolean;
  email?: string;
  nickname?: string;
  karmicName?: string;
  spiritualName?: string;
  telegramFirstName?: string;
  telegramLastName?: string;
  avatarUrl?: string;
  country?: string;
  city?: string;
  latitude?: number;
  longitude?: number;
  timezone?: string;
  language?: string;
  dob?: string;
  gender?: string;
  /** The tradition. */
  madh?: string;
  mentor?: string;
  identity?: string;
  yogaStyle?: string;
  guna?: string;
  diet?: string;
  yatra?: string;
  bio?: string;
  interests?: string;
  lookingFor?: string;
  /** Comma-separated: "family", "business", "friendship", "seva". */
  intentions?: string;
  skills?: string;
  industry?: string;
  lookingForBusiness?: string;
  maritalStatus?: string;
  birthTime?: string;
  birthPlaceLink?: string;
  childrenIntent?: string;
  elementalPrimary?: string;
  elementalSecondary?: string;
  /** Comma-separated. */
  loveLanguages?: string;
  meetingPreferences?: string;
  datingEnabled?: boolean;
  roleChangeCooldownUntil?: string;
}

/** Moderators of the community. */
export const isStaff = (user?: Pick<User, "role"> | null): boolean =>
  user?.role === "admin" || user?.role === "superadmin";

export interface AuthTokens {
  accessToken: string;
  refreshToken?: string;
  accessTokenExpiresAt?: string;
  refreshTokenExpiresAt?: string;
  sessionId?: number;
}

/** Response of all sign-in endpoints. */
export interface AuthPayload extends AuthTokens {
  user: User;
}

export type AuthProvider = "google" | "vk" | "telegram";

/** The sign-in methods of an account. */
export interface LinkedAuthProviders {
  /** `label` is the name of the linked account. */
  providers: { provider: AuthProvider; linked: boolean; label?: string }[];
  hasPassword: boolean;
}

/** Response when a sign-in method is linked or unlinked. */
export interface AuthLinkAnswer {
  user: User;
  providers: LinkedAuthProviders;
}

/** A tradition whose content a god-mode user can choose. */
export interface GodModeMathFilter {
  mathId: string;
  mathName: string;
  /** Keys of the tradition's services. */
  filters: string[];
}

/** The portal's configuration for the user's role. */
export interface PortalBlueprint {
  role: string;
  title: string;
  description: string;
  highlightColor: string;
  quickAccess?: string[];
  heroServices?: string[];
  servicesHint: { serviceId: string; title: string; filters: string[] }[];
}
