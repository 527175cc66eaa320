import { log } from "core/log";
import type { RouteName } from "core/navigation/open";

export interface SourceRoute {
  screen: RouteName;
  params?: Record<string, string | number>;
}

type Metadata = Record<string, unknown> | undefined;

/** The app's screen for a source, by its address on the server or by the verse that it names. */
export function parseInternalAppRoute(url: string, metadata: Metadata, title = ""): SourceRoute | undefined {
  const address = url.trim();
  return parseLibraryReaderTarget(address, metadata, title) ?? parsePage(address, title);
}

function parseLibraryReaderTarget(
  address: string,
  metadata: Metadata,
  title: string,
): SourceRoute | undefined {
  if (address === "/library" || address === "/library/books") return { screen: "LibraryHome" };
  const inAddress = address.startsWith("/library/verses") ? readQuery(address) : new URLSearchParams();
  const bookCode =
    readWord(metadata?.bookCode) ||
    readWord(/^\/library\/books\/([^?#/]*)/.exec(address)?.[1]) ||
    readWord(inAddress.get("bookCode"));
  if (!bookCode) return undefined;
  const chapter = readNumber(metadata?.chapter) || readNumber(inAddress.get("chapter"));
  const verse = readWord(metadata?.verse) || readWord(inAddress.get("verse"));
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

const readQuery = (address: string): URLSearchParams =>
  new URLSearchParams(address.replace(/#.*/, "").replace(/^[^?]*\??/, ""));

const readWord = (value: unknown): string => (typeof value === "string" ? value.trim() : "");

function readNumber(value: unknown): number | undefined {
  const read = typeof value === "string" && value.trim() ? Number(value) : value;
  return typeof read === "number" && Number.isFinite(read) ? read : undefined;
}

/** The number in the address is the record's id, under the name that the screen takes it by. */
const pages: [path: RegExp, screen: RouteName, ...ids: string[]][] = [
  [/^\/products\/(\d+)$/, "ProductDetails", "productId"],
  [/^\/shops\/(\d+)$/, "ShopDetails", "shopId"],
  [/^\/services\/(\d+)(?:\/tariffs|\/schedule)?$/, "ServiceDetail", "serviceId"],
  [/^\/news\/(\d+)$/, "NewsDetail", "newsId"],
  [/^\/ads\/(\d+)$/, "AdDetail", "adId"],
  [/^\/education\/courses\/(\d+)$/, "CourseDetails", "courseId"],
  [/^\/yatra\/(\d+)$/, "YatraDetail", "yatraId"],
  [/^\/shelter\/(\d+)$/, "ShelterDetail", "shelterId"],
  [/^\/cafes\/(\d+)\/dishes\/(\d+)$/, "DishDetail", "cafeId", "dishId"],
  [/^\/cafes\/(\d+)$/, "CafeDetail", "cafeId"],
  [/^\/dating\/profile\/(\d+)$/, "ContactProfile", "userId"],
];

function parsePage(address: string, title: string): SourceRoute | undefined {
  const path = address.replace(/[?#].*/s, "").replace(/\/+$/, "");
  const category = /^\/library\/categories\/([^/]+)$/.exec(path)?.[1];
  if (category) return openCategory(category, title);
  for (const [pattern, screen, ...names] of pages) {
    const found = pattern.exec(path);
    if (found)
      return {
        screen,
        params: Object.fromEntries(names.map((name, index) => [name, Number(found[index + 1])])),
      };
  }
  return undefined;
}

function openCategory(encoded: string, title: string): SourceRoute | undefined {
  try {
    const category = decodeURIComponent(encoded);
    return { screen: "BookList", params: { category, title: (title || category).trim() } };
  } catch (error) {
    log.failure("Failed to parse internal app URL:", error);
    return undefined;
  }
}
