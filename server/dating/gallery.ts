import type { FastifyInstance } from "fastify";
import type { MediaPhoto } from "features/dating";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Refusal } from "../core/refusal";
import { findShown } from "./members";

interface Photo {
  id: number;
  url: string;
  isProfile: number;
}

/** The photos of a dating profile. If there are any, exactly one is the main photo. */
export function gallery(api: FastifyInstance, core: Core) {
  const { db, events, uploads } = core;
  const list = (owner: number) =>
    db.all<Photo>("SELECT * FROM union_photos WHERE user = ? ORDER BY id", owner);

  function findOwn(user: number, id: number): Photo {
    const photo = list(user).find((photo) => photo.id === id);
    if (!photo) throw new Refusal(404, "This photo is no longer available");
    return photo;
  }
  const makeMain = (user: number, id: number) =>
    db.run("UPDATE union_photos SET isProfile = (id = ?) WHERE user = ?", id, user);

  api.get("/media/:userId", async ({ user, input }): Promise<MediaPhoto[]> => {
    const id = input.id("userId");
    const owner = id === user.ID ? user : findShown(core, user, id);
    return list(owner.ID).map(({ id, url, isProfile }) => ({ ID: id, url, isProfile: isProfile === 1 }));
  });

  api.post("/media/upload/:userId", async (request) => {
    const { user, input } = request;
    refuseOthers(user, input, "userId");
    const { url } = await uploads.receive(request, "photo", images, 10);
    return db.transact(() => {
      const isFirst = list(user.ID).length === 0;
      const { id } = db.insert("union_photos", { user: user.ID, url, isProfile: isFirst });
      events.emit("profileChanged", user.ID);
      return { id, url };
    });
  });

  api.post("/media/:photoId/set-profile", async ({ user, input }) => {
    makeMain(user.ID, findOwn(user.ID, input.id("photoId")).id);
    return { ok: true };
  });

  api.delete("/media/:photoId", async ({ user, input }) => {
    const photo = findOwn(user.ID, input.id("photoId"));
    db.run("DELETE FROM union_photos WHERE id = ?", photo.id);
    const [next] = list(user.ID);
    if (photo.isProfile && next) makeMain(user.ID, next.id);
    await uploads.remove(photo.url, user.ID);
    return { ok: true };
  });
}
