import type { Browser, Page } from "playwright-core";
import { startServer } from "../../server/index";
import { findParameters, giveTheRest } from "./parameters";
import { middle, openPage, signedInAs } from "./phone";
import { openScreen } from "./screens";
import { scrollList } from "./scrollList";

/** Where each long list comes from, and its name there unless it is the longest of the answer. */
export const lists: { [Name in keyof ReactNavigation.RootParamList]?: string } = {
  Ads: "/ads",
  AudioScreen: "/multimedia/tracks",
  CafeDetail: "/cafes/1/menu dishes",
  CafeHome: "/cafes",
  ChannelDetails: "/channels/3/posts posts",
  ChannelsHub: "/feed",
  ChatInbox: "/messages/conversations",
  ConnectHome: "/connect/feed opportunities",
  ContactsHome: "/contacts",
  DatingHome: "/dating/candidates",
  EducationHome: "/education/courses",
  MarketHome: "/products",
  MyDonations: "/charity/my-donations",
  MyOrders: "/orders/my",
  NewsHome: "/news",
  Reader: "/library/verses",
  RoomsHome: "/rooms",
  SellerOrders: "/orders/seller",
  ServicesHome: "/services",
  Shops: "/shops",
  SupportInbox: "/support/tickets",
  TravelHome: "/yatra",
};
const size = 5000;

/** Whether lists of thousands follow the finger: names those that drop twice as many frames as the middle one. */
export async function scrollLists(browser: Browser, webRoot: string): Promise<string[]> {
  const server = await startServer({ webRoot, testControls: true });
  giveTheRest(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const page = await openPage(browser, server.url, signedInAs(server, "vera"));
  const scroll = async (name: string) => {
    await openScreen(page, name, parameters[name]);
    const frames = await page.evaluate(scrollList, 60);
    return (100 * frames.filter((time) => time > 25).length) / frames.length;
  };
  const dropped = new Map<string, number>();
  for (const [name, place] of Object.entries(lists)) {
    await fill(page, place);
    dropped.set(name, await scroll(name));
  }
  const usual = middle([...dropped.values()]);
  const slow: string[] = [];
  for (const [name, share] of dropped) {
    // Perhaps the computer was busy with something else.
    const least = share > 2 * usual ? Math.min(share, await scroll(name)) : 0;
    if (least > 2 * usual) slow.push(`${name} ${least.toFixed(0)} %`);
  }
  await page.context().close();
  await server.close();
  return [
    `${dropped.size} lists of thousands      drop ${usual.toFixed(0)} % of their frames`,
    `more than twice as many    ${slow.join(", ") || "none"}`,
  ];
}

/** From now on the server's answer has thousands of the records that it has, each with an id of its own. */
export async function fill(page: Page, place: string) {
  const [address, wanted] = place.split(" ");
  await page.route(
    (url) => url.pathname === `/api${address}`,
    async (route) => {
      const url = new URL(route.request().url());
      const part = Number(url.searchParams.get("page") ?? 1);
      if (part > 1) url.searchParams.set("page", "1");
      const response = await route.fetch({ url: url.href });
      const answer = await response.json();
      const found = findLists(answer);
      const [, list = []] =
        found.find(([name]) => name === wanted) ??
        found.sort(([, one], [, other]) => other.length - one.length)[0] ??
        [];
      const known = [...list];
      const isPaged = answer.totalPages !== undefined;
      for (let index = 0; index < (isPaged ? known.length : size); index++) {
        const record = { ...known[index % known.length] };
        for (const id of ["id", "ID", "peerUserId"]) if (id in record) record[id] = part * size + index;
        list[index] = record;
      }
      if (isPaged) Object.assign(answer, { page: part, totalPages: size / known.length });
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
