/*
 * Draws the HTML pages of the simulated sign-ins as strings, without any script. A page of choices
 * and a page with a single note share one frame, which sets the provider's colour and carries the
 * styles inline. The choices are plain links: the caller supplies a function that turns a person,
 * or nobody, into a URL, so this code knows nothing of states or codes. Fonts and styles are put
 * together once, when the module loads.
 */
import type { AuthProvider } from "core/session/user";
import type { FastifyRequest } from "fastify";
import { escapeHtml } from "../core/escapeHtml";
import { Input } from "../core/input";
import { type Language, preferredLanguage, say, type Text } from "../core/texts";
import { type Stranger, strangersAt } from "./strangers";

interface Page {
  provider: AuthProvider;
  language: Language;
  /** The URL to continue with the chosen person, or without one if the user declines. */
  leadTo: (stranger?: Stranger) => string;
}

const paperPlane =
  '<svg viewBox="0 0 24 24" width="30" fill="currentColor"><path d="M1.5 11.4 21.5 3.5 18 20.5l-5.6-4.2-3 2.9-.6-5.1 8.3-7.4-10.5 6.5z"/></svg>';

/**
 * Each sign is inserted as markup, which lets Telegram have an SVG drawing where the others have
 * letters. The colour becomes --brand in the styles.
 */
const brands = {
  google: { name: "Google", color: "#DB4437", sign: "G" },
  vk: { name: "VK", color: "#0077FF", sign: "VK" },
  telegram: { name: "Telegram", color: "#229ED9", sign: paperPlane },
};

/** The sign-in page that stands in for Google, VK or Telegram: the user chooses a person or declines. */
export function drawSignInPage({ provider, language, leadTo }: Page): string {
  const { name, color, sign } = brands[provider];
  // Translates first and escapes last, so that the provider's name, filled in by say, is escaped
  // along with the text.
  const write = (text: Text) => escapeHtml(say(language, text, { provider: name }));
  // Each person becomes one link. Someone without an email, as at Telegram, gets no second line
  // instead of an empty one.
  const choices = strangersAt(provider).map((stranger) => {
    const { firstName, lastName, email } = stranger;
    // The URL is escaped because its query joins parameters with "&", which has a meaning of its
    // own in HTML. The portrait is just the first character of the first name: "Thomas" gives "T",
    // and "मीरा" gives "म" without its vowel sign.
    return `<a class="person" href="${escapeHtml(leadTo(stranger))}">
      <span class="portrait" aria-hidden="true">${firstName.slice(0, 1)}</span>
      <span><b>${firstName} ${lastName}</b>${email ? `<small>${email}</small>` : ""}</span>
    </a>`;
  });
  return drawPage(
    language,
    color,
    `<div class="signs" aria-hidden="true"><i>${sign}</i><span></span><i class="selvara">S</i></div>
    <h1>${write("Sign in to Selvara with {provider}")}</h1>
    <p>${write("Who is signing in?")}</p>
    <nav>${choices.join("")}</nav>
    <a class="refuse" href="${escapeHtml(leadTo())}">${write("Don't sign in")}</a>
    <footer>${write("This page stands in for {provider}. Its people are made up, and nothing leaves this server.")}</footer>`,
  );
}

/** The language named by the app, else the browser's. */
export function languageOf({ headers, query }: FastifyRequest): Language {
  // An empty "lang" counts as missing too, because of "||", and leaves the choice to the browser's
  // header.
  return preferredLanguage(new Input(query).text("lang") || headers["accept-language"]);
}

/**
 * Ends a sign-in that can't go on: the page has a text but no links. The text is escaped here, as
 * drawPage won't do it.
 */
export function drawNote(language: Language, provider: AuthProvider, text: Text): string {
  return drawPage(language, brands[provider].color, `<p class="note">${escapeHtml(say(language, text))}</p>`);
}

/**
 * Inserts the content as it is, so callers must escape whatever isn't markup. The colour is set on
 * the body, and the styles read it from there as --brand. The end tags of body and main are left
 * out, as HTML parsers close both at the end of the page.
 */
function drawPage(language: Language, color: string, content: string): string {
  return `<!doctype html>
<html lang="${language}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="color-scheme" content="light dark">
<title>Selvara</title>
<style>${style}</style>
<body style="--brand: ${color}"><main>${content}</main>`;
}

/**
 * Pairs of a font family and a file below it. The file must begin with the three digits of its
 * weight, as these are cut out for the CSS.
 */
const fonts = [
  ["nunito", "400Regular/Nunito_400Regular"],
  ["nunito", "700Bold/Nunito_700Bold"],
  ["noto-sans-devanagari", "400Regular/NotoSansDevanagari_400Regular"],
  ["noto-sans-devanagari", "700Bold/NotoSansDevanagari_700Bold"],
].map(([family, file = ""]) => {
  // For nunito's first file this gives "/outside/fonts/nunito/400Regular/Nunito_400Regular.ttf"
  // and the weight 400.
  const source = `src: url("/outside/fonts/${family}/${file}.ttf")`;
  return `@font-face { font-family: ${family}; font-weight: ${file.slice(0, 3)}; ${source} }`;
});

/**
 * Has to come after the fonts, which are inserted as it is built. Browsers choose a font for each
 * character, so Hindi letters that nunito lacks are taken from noto-sans-devanagari. The dark
 * scheme only replaces the variables in :root, so a colour written out elsewhere stays the same in
 * both schemes.
 */
const style = `
  ${fonts.join("\n  ")}
  :root { --ground: #faf7f0; --card: #fffdf8; --ink: #2a241a; --soft: #645743; --line: #ecdfc8 }
  @media (prefers-color-scheme: dark) {
    :root { --ground: #16120b; --card: #20180e; --ink: #f7f0e3; --soft: #c9bda8; --line: #43351f }
  }
  * { box-sizing: border-box }
  body {
    margin: 0; min-height: 100dvh; padding: 16px; display: grid; place-items: center; color: var(--ink);
    font: 16px/1.45 nunito, noto-sans-devanagari, system-ui, sans-serif;
    background: radial-gradient(90% 50% at 50% 0, color-mix(in srgb, var(--brand) 24%, transparent), transparent) var(--ground);
  }
  main {
    width: 100%; max-width: 420px; padding: 32px 24px 24px; border-radius: 28px; text-align: center;
    background: var(--card); border: 1px solid var(--line); box-shadow: 0 24px 60px rgb(60 40 10 / 14%);
  }
  .signs { display: flex; align-items: center; justify-content: center; gap: 12px }
  .signs i {
    width: 60px; height: 60px; border-radius: 20px; display: grid; place-items: center;
    color: #fff; background: var(--brand); font: 700 24px nunito, sans-serif;
  }
  .signs span { width: 36px; border-top: 3px dotted var(--soft) }
  .signs .selvara { background: linear-gradient(150deg, #f4c542, #ff8a1f); font-family: Georgia, serif; font-size: 30px }
  h1 { margin: 22px 0 8px; font-size: 23px; line-height: 1.25; text-wrap: balance }
  p { margin: 0; color: var(--soft); text-wrap: pretty }
  nav { margin: 22px 0 10px; display: grid; gap: 10px }
  a { color: inherit; text-decoration: none; border-radius: 18px; transition: border-color 150ms, background 150ms }
  a:focus-visible { outline: 3px solid var(--brand); outline-offset: 2px }
  .person {
    min-height: 64px; padding: 10px 14px; display: flex; align-items: center; gap: 14px; text-align: start;
    border: 1px solid var(--line);
  }
  .person:hover { border-color: var(--brand); background: color-mix(in srgb, var(--brand) 7%, transparent) }
  .portrait {
    width: 42px; height: 42px; flex: none; border-radius: 50%; display: grid; place-items: center; font-weight: 700;
    color: var(--brand); background: color-mix(in srgb, var(--brand) 16%, transparent);
  }
  small { display: block; color: var(--soft); font-size: 14px }
  .refuse { min-height: 48px; display: grid; place-items: center; color: var(--soft); font-weight: 600 }
  .refuse:hover { color: var(--ink) }
  footer { margin-top: 14px; padding-top: 16px; border-top: 1px solid var(--line); color: var(--soft); font-size: 13px }
  .note { color: var(--ink); font-size: 18px }
`;
