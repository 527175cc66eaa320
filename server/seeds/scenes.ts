import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { community } from "./community";

/** What a server can begin with: the demo community, or nobody. */
export const scenes = {
  community,
  empty: async (_: Core) => {},
};

export type Scene = keyof typeof scenes;

export function readScene(input: Input): Scene {
  return input.choice("scene", ["community", "empty"]);
}
