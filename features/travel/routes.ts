/*
 * Names the travel screens with their parameters and maps each name to the import that loads it.
 * `RouteList<TravelRoutes>` ties the two together, so a route and its entry have to change
 * together.
 */
import type { RouteList } from "core/navigation/routes";

export type TravelRoutes = {
  TravelHome: undefined;
  YatraDetail: { yatraId: number };
  YatraPublish: { yatraId: number };
  ShelterDetail: { shelterId: number };
  /**
   * The id is optional in both create routes. `CreateShelterScreen` edits the stay when it gets an
   * id and creates one when it doesn't.
   */
  CreateYatra: { yatraId?: number } | undefined;
  CreateShelter: { shelterId?: number } | undefined;
};

/**
 * Each `import()` sits in a function, so a screen's module is asked for when that function is
 * called, not when this list loads.
 */
export const travelRoutes: RouteList<TravelRoutes> = {
  TravelHome: { screen: () => import("./home/TravelHomeScreen") },
  YatraDetail: { subject: "yatraId", screen: () => import("./trip/YatraDetailScreen") },
  YatraPublish: { subject: "yatraId", screen: () => import("./publish/YatraPublishScreen") },
  ShelterDetail: { subject: "shelterId", screen: () => import("./stay/ShelterDetailScreen") },
  CreateYatra: {
    subject: "yatraId",
    screen: () => import("./tripForm/CreateYatraScreen"),
  },
  CreateShelter: {
    subject: "shelterId",
    screen: () => import("./stayForm/CreateShelterScreen"),
  },
};
