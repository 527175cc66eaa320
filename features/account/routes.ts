import type { AnyScreen } from "core/navigation/open";
import type { RouteList } from "core/navigation/routes";
import type { LegalDocumentType } from "./legal/legalAddresses";
import * as LoginScreen from "./signIn/LoginScreen";

/** Which addresses bring an answer for the log-in, and open no screen. */
export { isTelegramAuthCallbackUrl, isVKAuthCallbackUrl } from "./callbackLinks";

export type AccountRoutes = {
  Login: { inviteCode?: string } | undefined;
  Registration:
    | { phase?: "initial" | "profile"; inviteCode?: string; isDarkMode?: boolean; next?: AnyScreen }
    | undefined;
  RoleDetail: { role?: string; context?: "registration" | "settings" } | undefined;
  RoleProfileForm: { role: string; context: "registration" | "settings" };
  EditProfile: undefined;
  LinkedAccounts: undefined;
  LegalDocument: { type: LegalDocumentType; language?: string };
};

export const accountRoutes: RouteList<AccountRoutes> = {
  Login: { screen: LoginScreen, openTo: "guests", transition: "fade" },
  // The last steps of a sign-up are open to guests: nobody is signed in before the profile is there.
  Registration: {
    screen: () => import("./registration/RegistrationScreen"),
    openTo: "everybody",
  },
  RoleDetail: {
    screen: () => import("./roles/RoleDetailScreen"),
    openTo: "everybody",
    subject: "role",
  },
  RoleProfileForm: {
    screen: () => import("./profile/RoleProfileFormScreen"),
    openTo: "everybody",
  },
  EditProfile: { screen: () => import("./profile/editor/EditProfileScreen"), backSwipe: false },
  LinkedAccounts: {
    screen: () => import("./linking/LinkedAccountsScreen"),
    transition: "slide",
    staysAwake: true,
  },
  LegalDocument: { screen: () => import("./legal/LegalDocumentScreen"), openTo: "everybody" },
};
