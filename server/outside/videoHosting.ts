/*
 * Serves a small HTML page that plays a video from the uploads folder, or says with status 404
 * that there is none.
 */
import { existsSync } from "node:fs";
import path from "node:path";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

/** A stand-in for the embedded player of a video-hosting service: "stars-night" plays the local "stars" video. */
export function videoHosting(app: FastifyInstance, { uploads }: Core) {
  app.get<{ Params: { id: string } }>("/outside/embed/:id", async ({ params }, reply) => {
    // Takes just the lowercase letters at the start, so no slash or dot from the URL gets into the
    // file path. An id such as "7-stars" has none and gives undefined, which is why the scene
    // itself is checked below too.
    const scene = params.id.match(/^[a-z]+/)?.[0];
    const isKnown = existsSync(path.join(uploads.folder, `media-${scene}.mp4`));
    reply.type("text/html; charset=utf-8").header("Cache-Control", "no-cache");
    if (!scene || !isKnown) return reply.status(404).send(page("<p>Video unavailable</p>"));
    return page(`<video src="/uploads/media-${scene}.mp4" poster="/uploads/media-${scene}.png"
      autoplay loop controls playsinline></video>`);
  });
}

const page = (content: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Video</title>
<style>
  body { margin: 0; height: 100vh; display: grid; place-items: center; background: #000; color: #fff; font: 16px sans-serif; }
  video { width: 100%; height: 100vh; object-fit: contain; }
</style>
${content}`;
