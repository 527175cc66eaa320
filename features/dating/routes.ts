/*
 * Declares the parameters of the dating screens and how each screen is loaded. The dynamic imports
 * fetch a screen's module when its function is called, not when this list is read.
 */
import type { RouteList } from "core/navigation/routes";

export type DatingRoutes = {
  DatingHome: undefined;
  EditDatingProfile: { userId: number };
  DatingFavorites: undefined;
  MediaLibrary: { userId: number; readOnly?: boolean };
  UnionApprovals: { focusApprovalId?: number } | undefined;
};

/**
 * Each `subject` is the name of a parameter of the same route, so rename the two together.
 */
export const datingRoutes: RouteList<DatingRoutes> = {
  DatingHome: { screen: () => import("./discovery/DatingScreen") },
  EditDatingProfile: { subject: "userId", screen: () => import("./profile/EditDatingProfileScreen") },
  DatingFavorites: { screen: () => import("./favorites/DatingFavoritesScreen") },
  MediaLibrary: { subject: "userId", screen: () => import("./gallery/MediaLibraryScreen") },
  UnionApprovals: { subject: "focusApprovalId", screen: () => import("./approvals/UnionApprovalsScreen") },
};
