import type { Core } from "../core/core";
import { community } from "./community";

/** What a server can begin with: the demo community, or nobody. */
export const scenes = {
  community,
  empty: async (_: Core) => {},
};

export type Scene = keyof typeof scenes;

export const sceneNames = Object.keys(scenes) as [Scene, ...Scene[]];
