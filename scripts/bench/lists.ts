import type { Browser, Page } from "playwright-core";
import { findParameters, giveTheRest } from "../../e2e/parameters";
import { openScreen } from "../../e2e/screens";
import { signedInAs } from "../../e2e/signedIn";
import { startServer } from "../../server/index";
import { middle, openPage } from "./phone";
import { scrollList } from "./scrollList";

interface LongList {
  screen: keyof ReactNavigation.RootParamList;
  /** Where it comes from, and its name there unless it is the longest of the answer. */
  from: string;
  /** The tab under which it stands, unless one sees it first. */
  tab?: string;
}

/** Holy places and trips aren't among them: of these people see fifty and twenty at most. */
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
/** So many of a hundred frames may be dropped. */
const mark = 5;

/** Whether lists of thousands follow the finger: names those that drop too many frames. */
export async function scrollLists(browser: Browser, webRoot: string): Promise<string[]> {
  const server = await startServer({ webRoot, testControls: true });
  giveTheRest(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const scroll = async ({ screen, from, tab }: LongList) => {
    const page = await openPage(browser, server.url, signedInAs(server, "vera"));
    await fill(page, from);
    await page.reload(); // it may have read a short one before
    await openScreen(page, screen, parameters[screen]);
    if (tab) await page.getByRole("tab", { name: tab }).click();
    await page.waitForTimeout(1000); // nobody begins to scroll before they have looked
    const { frames, distance } = await page.evaluate(scrollList, 60);
    if (distance < 30 * frames.length) throw new Error(`${tab ?? screen} ended too soon to be measured`);
    await page.unrouteAll({ behavior: "ignoreErrors" }); // the next records may be on their way
    await page.context().close();
    return (100 * frames.filter((time) => time > 25).length) / frames.length;
  };
  const dropped = new Map<LongList, number>();
  for (const list of lists) dropped.set(list, await scroll(list));
  const slow: string[] = [];
  for (const [list, share] of dropped) {
    // Perhaps the computer was busy with something else.
    const least = share > mark ? Math.min(share, await scroll(list), await scroll(list)) : share;
    if (least > mark) slow.push(`${list.tab ?? list.screen} ${least.toFixed(0)} %`);
  }
  await server.close();
  return [
    `${dropped.size} lists of thousands      drop ${middle([...dropped.values()]).toFixed(0)} % of their frames`,
    `more than ${mark} %             ${slow.join(", ") || "none"}`,
  ];
}

/** From now on the server's answer has thousands of the records that it has, each with an id of its own. */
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
      // Whoever asks for pages gets as much at a time as people do.
      const isPaged = answer.totalPages !== undefined || answer.hasMore !== undefined;
      const length = isPaged ? Number(searchParams.get("limit") ?? known.length) : size;
      for (let index = 0; index < length; index++) {
        const record = { ...known[index % known.length] };
        const place = part * size + index;
        for (const id of ["id", "ID", "peerUserId"]) if (id in record) record[id] = place;
        // The app sorts conversations itself: with the times of others, each page would come among the rows above.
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

/** All lists of records, with their names. */
function findLists(answer: unknown, name = ""): [string, Json[]][] {
  if (typeof answer !== "object" || !answer) return [];
  const inner = Object.entries(answer).flatMap(([name, part]) => findLists(part, name));
  return Array.isArray(answer) && typeof answer[0] === "object" ? [[name, answer], ...inner] : inner;
}
