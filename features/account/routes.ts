/*
 * Describes the screens of the account area twice: the type gives the parameters of each route,
 * the list its screen and the rules for opening it. A new route needs an entry in both, under the
 * same name. The log-in is imported together with this module, while the other screens load when
 * their `import()` runs.
 */
import type { AnyScreen } from "core/navigation/open";
import type { RouteList } from "core/navigation/routes";
import type { LegalDocumentType } from "./legal/legalAddresses";
import * as LoginScreen from "./signIn/LoginScreen";

/** Recognise the callback addresses of social log-ins, which open no screen. */
export { isTelegramAuthCallbackUrl, isVKAuthCallbackUrl } from "./callbackLinks";

/**
 * Routes that allow `undefined` can be opened without parameters, so their screens have to supply
 * defaults. `RoleProfileForm` requires both of its values.
 */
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
  // Guests can open all steps of a sign-up: the user is signed in only once the profile exists.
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
