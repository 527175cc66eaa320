/*
 * Declares the people screens with their parameters; a screen's module is imported only when its
 * screen function is called.
 */
import type { RouteList } from "core/navigation/routes";

export type PeopleRoutes = {
  ContactsHome: undefined;
  ContactProfile: { userId: number };
};

export const peopleRoutes: RouteList<PeopleRoutes> = {
  ContactsHome: { screen: () => import("./directory/ContactsScreen") },
  ContactProfile: {
    screen: () => import("./profile/ContactProfileScreen"),
    subject: "userId",
  },
};
