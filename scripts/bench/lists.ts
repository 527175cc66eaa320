import type { Browser, Page } from "playwright-core";
import { findParameters, giveVeraFullAccess } from "../../e2e/parameters";
import { openScreen } from "../../e2e/screens";
import { signedInAs } from "../../e2e/signedIn";
import { startServer } from "../../server/index";
import { middle, openPage } from "./phone";
import { scrollList } from "./scrollList";

interface LongList {
  screen: keyof ReactNavigation.RootParamList;
  /** The request that fills the list, and the field in its answer if it isn't the longest list there. */
  from: string;
  /** The tab that shows the list, if it isn't the first one. */
  tab?: string;
}

/** Holy places and trips are missing because the app shows at most fifty and twenty of them. */
const lists: LongList[] = [
  { screen: "Ads", from: "/ads" },
  { screen: "Ads", from: "/ads/festivals/feed", tab: "Фестивали" },
  { screen: "AudioScreen", from: "/multimedia/tracks" },
  { screen: "CafeDetail", from: "/cafes/1/menu dishes" },
  { screen: "CafeHome", from: "/cafes" },
  { screen: "ChannelDetails", from: "/channels/3/posts posts" },
  { screen: "ChannelsHub", from: "/feed" },
  { screen: "ChatInbox", from: "/messages/conversations" },
  { screen: "ConnectHome", from: "/connect/feed opportunities" },
  { screen: "ContactsHome", from: "/contacts" },
  { screen: "DatingHome", from: "/dating/candidates" },
  { screen: "EducationHome", from: "/education/courses" },
  { screen: "MarketHome", from: "/products" },
  { screen: "MyDonations", from: "/charity/my-donations" },
  { screen: "MyOrders", from: "/orders/my" },
  { screen: "NewsHome", from: "/news" },
  { screen: "Reader", from: "/library/verses" },
  { screen: "RoomsHome", from: "/rooms" },
  { screen: "SellerOrders", from: "/orders/seller" },
  { screen: "ServicesHome", from: "/services" },
  { screen: "Shops", from: "/shops" },
  { screen: "SupportInbox", from: "/support/tickets" },
];
const size = 5000;
/** Highest share of dropped frames, in percent. */
const mark = 5;

/** Scrolls lists of thousands of records and reports those that drop too many frames. */
export async function scrollLists(browser: Browser, webRoot: string): Promise<string[]> {
  const server = await startServer({ webRoot, testControls: true });
  giveVeraFullAccess(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const scroll = async ({ screen, from, tab }: LongList) => {
    const page = await openPage(browser, server.url, signedInAs(server, "vera"));
    await fill(page, from);
    await page.reload(); // the app may have cached the short list
    await openScreen(page, screen, parameters[screen]);
    if (tab) await page.getByRole("tab", { name: tab }).click();
    await page.waitForTimeout(1000); // users look before they scroll
    const { frames, distance } = await page.evaluate(scrollList, 60);
    if (distance < 30 * frames.length) throw new Error(`${tab ?? screen} ended before it could be measured`);
    await page.unrouteAll({ behavior: "ignoreErrors" }); // more pages may still be loading
    await page.context().close();
    return (100 * frames.filter((time) => time > 25).length) / frames.length;
  };
  const dropped = new Map<LongList, number>();
  for (const list of lists) dropped.set(list, await scroll(list));
  const slow: string[] = [];
  for (const [list, share] of dropped) {
    // Other load on the computer may have distorted the result.
    const min = share > mark ? Math.min(share, await scroll(list), await scroll(list)) : share;
    if (min > mark) slow.push(`${list.tab ?? list.screen} ${min.toFixed(0)} %`);
  }
  await server.close();
  return [
    `${dropped.size} lists of thousands      drop ${middle([...dropped.values()]).toFixed(0)} % of their frames`,
    `more than ${mark} %             ${slow.join(", ") || "none"}`,
  ];
}

/** Extends the server's answers to thousands of records by repeating them with unique ids. */
async function fill(page: Page, place: string) {
  const [address, wanted] = place.split(" ");
  await page.route(
    (url) => url.pathname === `/api${address}`,
    async (route) => {
      const url = new URL(route.request().url());
      const { searchParams } = url;
      const last = Number(searchParams.get("beforeId"));
      const part = Number(
        searchParams.get("page") ?? searchParams.get("cursor") ?? Math.floor(last / size) + 1,
      );
      if (searchParams.has("page")) searchParams.set("page", "1");
      for (const name of ["cursor", "beforeId"]) searchParams.delete(name);
      const response = await route.fetch({ url: url.href });
      const answer = await response.json();
      const found = findLists(answer);
      const [, list = []] =
        found.find(([name]) => name === wanted) ??
        found.sort(([, one], [, other]) => other.length - one.length)[0] ??
        [];
      const known = [...list];
      // Paged requests still get only one page at a time.
      const isPaged = answer.totalPages !== undefined || answer.hasMore !== undefined;
      const length = isPaged ? Number(searchParams.get("limit") ?? known.length) : size;
      for (let index = 0; index < length; index++) {
        const record = { ...known[index % known.length] };
        const place = part * size + index;
        for (const id of ["id", "ID", "peerUserId"]) if (id in record) record[id] = place;
        // The app sorts conversations by time. Copied times would mix the pages.
        if ("lastMessageAt" in record) record.lastMessageAt = new Date(Date.now() - place * 60_000).toJSON();
        list[index] = record;
      }
      const totalPages = size / length;
      const hasMore = part < totalPages;
      if (isPaged) Object.assign(answer, { page: part, totalPages, hasMore, nextCursor: part + 1 });
      await route.fulfill({ response, json: answer });
    },
  );
}

type Json = Record<string, unknown>;

/** All lists of records in the answer, with their field names. */
function findLists(answer: unknown, name = ""): [string, Json[]][] {
  if (typeof answer !== "object" || !answer) return [];
  const inner = Object.entries(answer).flatMap(([name, part]) => findLists(part, name));
  return Array.isArray(answer) && typeof answer[0] === "object" ? [[name, answer], ...inner] : inner;
}
