import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type DatingRoutes = {
  DatingHome: undefined;
  EditDatingProfile: { userId: number };
  DatingFavorites: undefined;
  MediaLibrary: { userId: number; readOnly?: boolean };
  UnionApprovals: { focusApprovalId?: number } | undefined;
};

export const datingRoutes: RouteList<DatingRoutes> = {
  DatingHome: { screen: notHereYet },
  EditDatingProfile: { subject: "userId", screen: () => import("./profile/EditDatingProfileScreen") },
  DatingFavorites: { screen: notHereYet },
  MediaLibrary: { subject: "userId", screen: () => import("./gallery/MediaLibraryScreen") },
  UnionApprovals: { subject: "focusApprovalId", screen: () => import("./approvals/UnionApprovalsScreen") },
};
