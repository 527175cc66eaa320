import type { Core } from "../core/core";
import { fillConversation } from "../messages/retelling";
import { community } from "./community";
import type { PersonKey } from "./people";

/** What a server can begin with. */
export const scenes = {
  /** The demo community. */
  community,
  /** The same, where Vera has written to Leela for years and to Sanjay for a day. */
  longChat: async (core: Core) => {
    await community(core);
    const id = (person: PersonKey) => core.accounts.findByEmail(`${person}@selvara.local`)?.user.ID as number;
    fillConversation(core, [id("vera"), id("leela")], 10_000);
    fillConversation(core, [id("vera"), id("sanjay")], 30);
  },
  /** Nobody. */
  empty: async (_: Core) => {},
};

export type Scene = keyof typeof scenes;

export const sceneNames = Object.keys(scenes) as [Scene, ...Scene[]];
