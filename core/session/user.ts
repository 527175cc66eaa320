/** The signed-in user as the server returns it. The session keeps the record whole, fields it doesn't know included. */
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
  /** Of "family", "business", "friendship" and "seva", joined by commas. */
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
  /** Several, joined by commas. */
  loveLanguages?: string;
  meetingPreferences?: string;
  datingEnabled?: boolean;
  roleChangeCooldownUntil?: string;
}

/** The community's own team, which looks after what everybody sees. */
export const isStaff = (user?: Pick<User, "role"> | null): boolean =>
  user?.role === "admin" || user?.role === "superadmin";

export interface AuthTokens {
  accessToken: string;
  refreshToken?: string;
  accessTokenExpiresAt?: string;
  refreshTokenExpiresAt?: string;
  sessionId?: number;
}

/** The answer to every way of signing in. */
export interface AuthPayload extends AuthTokens {
  user: User;
}

export type AuthProvider = "google" | "vk" | "telegram";

/** The ways in which an account can be signed in to. */
export interface LinkedAuthProviders {
  /** `label` says whose account there it is. */
  providers: { provider: AuthProvider; linked: boolean; label?: string }[];
  hasPassword: boolean;
}

/** The answer to linking and unlinking. */
export interface AuthLinkAnswer {
  user: User;
  providers: LinkedAuthProviders;
}

/** An organisation whose content a god-mode user can look at. */
export interface GodModeMathFilter {
  mathId: string;
  mathName: string;
  /** Keys of what the organisation offers. */
  filters: string[];
}

/** What the portal knows about the user's role. */
export interface PortalBlueprint {
  role: string;
  title: string;
  description: string;
  highlightColor: string;
  quickAccess?: string[];
  heroServices?: string[];
  servicesHint: { serviceId: string; title: string; filters: string[] }[];
}
