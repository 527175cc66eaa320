/*
 * Turns the address of a source, with its optional metadata and title, into a screen name and
 * parameters for navigation. The library reader is tried first, because a book code in the
 * metadata opens the reader whatever the address is; other addresses are then matched by path.
 * Metadata wins over the address where both give a value. Unknown addresses yield `undefined`
 * rather than an error.
 */
import { log } from "core/log";
import type { RouteName } from "core/navigation/open";

interface SourceRoute {
  screen: RouteName;
  params?: Record<string, string | number>;
}

type Metadata = Record<string, unknown> | undefined;

/** Returns the app's screen for a source, found by its path on the server or by the verse in its metadata. */
export function parseInternalAppRoute(url: string, metadata: Metadata, title = ""): SourceRoute | undefined {
  const address = url.trim();
  return parseLibraryReaderTarget(address, metadata, title) ?? parsePage(address, title);
}

function parseLibraryReaderTarget(
  address: string,
  metadata: Metadata,
  title: string,
): SourceRoute | undefined {
  // These exact addresses win over a book code in the metadata, so they open the library even if
  // `bookCode` is "bg".
  if (address === "/library" || address === "/library/books") return { screen: "LibraryHome" };
  const inAddress = address.startsWith("/library/verses") ? readQuery(address) : new URLSearchParams();
  const bookCode =
    readWord(metadata?.bookCode) ||
    readWord(/^\/library\/books\/([^?#/]*)/.exec(address)?.[1]) ||
    readWord(inAddress.get("bookCode"));
  if (!bookCode) return undefined;
  // `||` lets a chapter of 0 in the metadata fall through to the address. A result of 0 or less is
  // left out of the parameters below.
  const chapter = readNumber(metadata?.chapter) || readNumber(inAddress.get("chapter"));
  const verse = readWord(metadata?.verse) || readWord(inAddress.get("verse"));
  // Unlike a chapter, a canto may be 0, so `??` keeps that value: `canto=0` arrives as 0, while an
  // empty `canto=` is undefined and left out.
  const canto = readNumber(metadata?.canto) ?? readNumber(inAddress.get("canto"));
  return {
    screen: "Reader",
    params: {
      bookCode,
      title: (title || bookCode.toUpperCase()).trim(),
      ...(chapter && chapter > 0 && { chapter }),
      ...(verse && { verse }),
      ...(canto !== undefined && canto >= 0 && { canto }),
    },
  };
}

/**
 * The fragment goes first, so a question mark inside it can't start a query. An address without a
 * question mark becomes an empty query.
 */
const readQuery = (address: string): URLSearchParams =>
  new URLSearchParams(address.replace(/#.*/, "").replace(/^[^?]*\??/, ""));

const readWord = (value: unknown): string => (typeof value === "string" ? value.trim() : "");

/**
 * Blank text isn't converted, since `Number("")` would be 0 and pass for a real canto. "2" gives
 * 2; "x" gives NaN and so undefined.
 */
function readNumber(value: unknown): number | undefined {
  const read = typeof value === "string" && value.trim() ? Number(value) : value;
  return typeof read === "number" && Number.isFinite(read) ? read : undefined;
}

type Screens = ReactNavigation.RootParamList;
/**
 * Pairs each screen with a parameter of that same screen, so a wrong parameter name in `pages`
 * fails to compile.
 */
type Page = { [Name in RouteName]: [screen: Name, id: keyof NonNullable<Screens[Name]>] }[RouteName];

/** Screens by the server's path of their records, with the parameter that takes the id. */
const pages = {
  products: ["ProductDetails", "productId"],
  shops: ["ShopDetails", "shopId"],
  services: ["ServiceDetail", "serviceId"],
  news: ["NewsDetail", "newsId"],
  ads: ["AdDetail", "adId"],
  "education/courses": ["CourseDetails", "courseId"],
  yatra: ["YatraDetail", "yatraId"],
  shelter: ["ShelterDetail", "shelterId"],
  cafes: ["CafeDetail", "cafeId"],
  "dating/profile": ["ContactProfile", "userId"],
} satisfies Record<string, Page>;

/** Address of a source that the app can open. */
export type SourceAddress = `/${keyof typeof pages}/${number}` | `/library/verses?${string}`;

function parsePage(address: string, title: string): SourceRoute | undefined {
  const path = address.replace(/[?#].*/s, "").replace(/\/+$/, "");
  const category = /^\/library\/categories\/([^/]+)$/.exec(path)?.[1];
  if (category) return openCategory(category, title);
  const dish = /^\/cafes\/(\d+)\/dishes\/(\d+)$/.exec(path);
  if (dish) return { screen: "DishDetail", params: { cafeId: Number(dish[1]), dishId: Number(dish[2]) } };
  // Both subpages open the service itself: `/services/4/schedule` becomes `/services/4`.
  const record = path.replace(/^(\/services\/\d+)\/(?:tariffs|schedule)$/, "$1");
  // The greedy first group takes kinds with a slash, too: `/education/courses/3` gives
  // "education/courses" and "3". Without a match, `kind` is empty and the next check ends the
  // search before `id` is used.
  const [, kind = "", id] = /^\/(.+)\/(\d+)$/.exec(record) ?? [];
  // An own-property check, because a plain lookup would also find inherited names such as
  // "constructor".
  if (!Object.hasOwn(pages, kind)) return undefined;
  const [screen, name] = pages[kind as keyof typeof pages];
  return { screen, params: { [name]: Number(id) } };
}

function openCategory(encoded: string, title: string): SourceRoute | undefined {
  // `decodeURIComponent` throws on malformed escapes such as a lone `%`; the source then has no
  // screen.
  try {
    const category = decodeURIComponent(encoded);
    return { screen: "BookList", params: { category, title: (title || category).trim() } };
  } catch (error) {
    log.failure("Failed to parse internal app URL:", error);
    return undefined;
  }
}
