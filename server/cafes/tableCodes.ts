/*
 * Serves one HTML page that shows the staff of a cafe a QR code for each of its tables. The email
 * and password of the request lead to an account, the account to its cafe, and the cafe to its
 * tables. A miss anywhere on that path ends in the same 401 page. Nothing is remembered between
 * requests, so each one checks the password again.
 */
import type { User } from "core/session/user";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { renderSVG } from "uqr";
import type { Core } from "../core/core";
import { escapeHtml } from "../core/escapeHtml";
import { isPassword } from "../core/passwords";
import { rateLimited, readBasic } from "../core/strangers";
import { preferredLanguage, say } from "../core/texts";
import { siteOf } from "../web";
import { Cafes } from "./cafeStore";

/**
 * A printable page with the QR codes for a cafe's tables. Uses the browser's own sign-in dialog (HTTP basic
 * authentication).
 */
export function tableCodes(app: FastifyInstance, core: Core) {
  const store = new Cafes(core);

  app.get("/table-codes", rateLimited, async (request, reply) => {
    const language = preferredLanguage(request.headers["accept-language"]);
    // Set before the sign-in check, so that the 401 page is uncached HTML too.
    reply.type("text/html; charset=utf-8").header("Cache-Control", "no-store");
    const user = await findUser(core, request);
    const cafe = user && store.findOf(user.ID);
    if (!cafe) {
      // This header makes the browser open its dialog. An account without a cafe gets it as well.
      reply.status(401).header("WWW-Authenticate", 'Basic realm="Selvara", charset="UTF-8"');
      return drawPage(language, say(language, "This is for the cafe's staff"), "");
    }
    const site = siteOf(request, core.settings);
    const cards = store.tablesOf(cafe.id).map(({ number, code }) => {
      const name = escapeHtml(say(language, "Table {number}", { number }));
      // Printed codes hold this address, so a changed path wouldn't reach those already on the
      // tables.
      return `<figure>${renderSVG(`${site}/cafe/table/${code}`, { border: 2 })}<figcaption>${name}</figcaption></figure>`;
    });
    return drawPage(language, store.describe(cafe).name, cards.join(""));
  });
}

async function findUser({ accounts }: Core, request: FastifyRequest): Promise<User | undefined> {
  const [email, password] = readBasic(request);
  const account = accounts.findByEmail(email);
  // For an unknown email the check runs with undefined, and the result is undefined whatever it
  // answers.
  return (await isPassword(password, account?.password)) ? account?.user : undefined;
}

/**
 * Escapes the title, but inserts the content as markup: callers must escape the text in it.
 */
const drawPage = (language: string, title: string, content: string) => `<!doctype html>
<html lang="${language}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0 auto; max-width: 900px; padding: 24px; color: #2a241a; background: #fff; font: 18px system-ui, sans-serif }
  h1 { font: 700 30px Georgia, serif; text-align: center }
  main { display: grid; grid-template-columns: repeat(auto-fill, minmax(220px, 1fr)); gap: 20px }
  figure { margin: 0; padding: 16px; border: 1px solid #ecdfc8; border-radius: 20px; text-align: center; break-inside: avoid }
  svg { display: block; width: 100% }
  figcaption { font-weight: 700; font-size: 22px; padding-top: 8px; overflow-wrap: anywhere }
</style>
<h1>${escapeHtml(title)}</h1>
<main>${content}</main>`;
