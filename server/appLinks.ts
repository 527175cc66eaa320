import type { FastifyInstance } from "fastify";
import linkedPaths from "../app/linkedPaths.json";
import type { Core } from "./core/core";
import { Refusal } from "./core/refusal";

const app = "com.selvara.app";

/** Redirects after signing in at VK and Telegram. */
const callbacks = ["/auth/vk/callback", "/auth/telegram/callback"];

/** The two files that verify Android App Links and iOS Universal Links, so that phones open links in the app. */
export function appLinks(server: FastifyInstance, { settings }: Core) {
  const { androidCertificates, appleTeam } = settings;

  server.get("/.well-known/assetlinks.json", async () => {
    const relation = ["delegate_permission/common.handle_all_urls"];
    const certificates = requireSetting(androidCertificates).split(",");
    const target = {
      namespace: "android_app",
      package_name: app,
      sha256_cert_fingerprints: certificates.map((certificate) => certificate.trim()),
    };
    return [{ relation, target }];
  });

  server.get("/.well-known/apple-app-site-association", async () => {
    const paths = [...linkedPaths.flatMap((path) => [`/${path}`, `/${path}/*`]), ...callbacks];
    const components = paths.map((path) => ({ "/": path }));
    return { applinks: { details: [{ appIDs: [`${requireSetting(appleTeam)}.${app}`], components }] } };
  });
}

function requireSetting(setting?: string): string {
  if (!setting) throw new Refusal(404, "The server does not know this address");
  return setting;
}
