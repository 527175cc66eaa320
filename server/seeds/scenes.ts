import type { Core } from "../core/core";
import { fillConversation } from "../messages/demoConversations";
import { community } from "./community";
import type { PersonKey } from "./people";

/** Initial data for a new server. */
export const scenes = {
  /** The demo community. */
  community,
  /** The demo community with a chat of several years between Vera and Leela, and one of a day with Sanjay. */
  longChat: async (core: Core) => {
    await community(core);
    const id = (person: PersonKey) => core.accounts.findByEmail(`${person}@selvara.local`)?.user.ID as number;
    fillConversation(core, [id("vera"), id("leela")], 10_000);
    fillConversation(core, [id("vera"), id("sanjay")], 30);
  },
  /** No users. */
  empty: async (_: Core) => {},
};

export type Scene = keyof typeof scenes;

export const sceneNames = Object.keys(scenes) as [Scene, ...Scene[]];
