import { readFile } from "node:fs/promises";
import path from "node:path";
import files from "@fastify/static";
import type { FastifyInstance, FastifyRequest } from "fastify";
import type { Core } from "./core/core";
import { Refusal } from "./core/refusal";
import type { Settings } from "./settings";

const noBuildYet =
  "<!doctype html><title>Selvara</title><p>The browser version is not built yet: run npm start.</p>";
const lasting = "public, max-age=31536000, immutable";

/** Serves the built web app and uploaded files. Every URL that isn't a file gets the app's page. */
export function web(app: FastifyInstance, { settings, uploads }: Core) {
  const root = path.resolve(settings.webRoot);
  app.addHook("onSend", async (_, reply) => {
    reply.header("X-Content-Type-Options", "nosniff");
  });

  // Uploads get a new name each time, so they can be cached forever.
  app.register(files, {
    root: uploads.folder,
    prefix: "/uploads/",
    index: false,
    cacheControl: false,
    setHeaders: (reply) => reply.setHeader("Cache-Control", lasting),
  });
  app.register(files, {
    root,
    index: false,
    preCompressed: true,
    // Otherwise clients that don't accept compression would get an error for folders.
    allowedPath: (address) => !address.endsWith("/"),
    decorateReply: false,
    cacheControl: false,
    setHeaders: (reply, file) => {
      const isHashed = /[-.][\da-f]{16,}\./.test(path.basename(file));
      reply.setHeader("Cache-Control", isHashed ? lasting : "no-cache");
    },
  });

  app.setNotFoundHandler(async (request, reply) => {
    const [address = ""] = request.url.split("?");
    // An invite code may contain a dot and look like a missing file. Only browsers ask for HTML.
    const isPage = !path.extname(address) || request.headers.accept?.includes("text/html");
    const isScreen = request.method === "GET" && isPage && !/^\/(api|test|uploads)\//.test(address);
    if (!isScreen) throw new Refusal(404, "The server does not know this address");
    const page = await readFile(path.join(root, "index.html"), "utf8").catch(() => noBuildYet);
    reply.header("Cache-Control", "no-cache").type("text/html; charset=utf-8");
    return tellSettings(page, readAppSettings(settings, originOf(request)));
  });
}

/** The same build works on any host, because the page tells the app its server's address. */
function readAppSettings({ appSettings, testControls }: Settings, origin: string): Record<string, string> {
  return {
    API_BASE_URL: origin,
    COUNTRIES_URL: `${origin}/outside/countries`,
    GEONAMES_URL: `${origin}/outside/geonames`,
    NOMINATIM_URL: `${origin}/outside/nominatim`,
    PUSH_URL: `${origin}/outside/push`,
    VIDEO_EMBED_URL: `${origin}/outside`,
    VK_OAUTH_URL: `${origin}/outside/vk/authorize`,
    VK_ID_URL: `${origin}/outside/vk/authorize`,
    VK_CLIENT_ID: "51234568",
    GOOGLE_STAND_IN_URL: `${origin}/outside/google/authorize`,
    ...appSettings,
    ...(testControls && { TEST_CONTROLS: "1" }),
  };
}

function tellSettings(page: string, settings: Record<string, string>): string {
  const content = JSON.stringify(settings).replaceAll("&", "&amp;").replaceAll('"', "&quot;");
  return page.replace('name="settings" content="{}"', () => `name="settings" content="${content}"`);
}

/** The address for links that users share, which open the app. */
export const siteOf = (request: FastifyRequest, { appSettings, devOrigin }: Settings): string =>
  appSettings.WEB_SITE_URL ?? devOrigin ?? originOf(request);

export function originOf({ headers, server }: FastifyRequest): string {
  const isHost = /^([a-z\d.-]+|\[[a-f\d:]+\])(:\d+)?$/i.test(headers.host ?? "");
  return isHost ? `http://${headers.host}` : server.listeningOrigin;
}
