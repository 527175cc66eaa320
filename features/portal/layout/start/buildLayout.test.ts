import { listServicesForRole, type PortalUser } from "../access";
import { createDefaultLayout, DEFAULT_PORTAL_FOLDER_DEFINITIONS } from "../defaultLayout";
import { addItemToFolder, deleteFolder, moveItemToQuickAccess } from "../editing";
import type { PortalLayout } from "../portalLayout";
import { describeItems, describePages, writeLayout } from "../testLayouts";
import { getFallbackBlueprint } from "./blueprints";
import { buildLayout } from "./buildLayout";
import { lockedFolder, SEEKER_PAGE_SERVICE_IDS } from "./seekerFolder";

const docked = ["contacts", "calls", "services"];
const calendar = "ekadashi_calendar";

const folders = DEFAULT_PORTAL_FOLDER_DEFINITIONS.map(({ id, serviceIds }) => ({
  name: id.replace("folder-", ""),
  serviceIds: serviceIds.filter((id) => id !== calendar) as string[],
}));
const inFolders = folders.flatMap(({ serviceIds }) => serviceIds);
/** Services that a new layout has in no folder come to the page by themselves. */
const loose = listServicesForRole("user").filter((id) => ![...inFolders, ...docked].includes(id));

/** What a new layout has in folders, without some services. */
const foldersWithout = (...missing: string[]) =>
  folders
    .map(({ name, serviceIds }) => ({ name, left: serviceIds.filter((id) => !missing.includes(id)) }))
    .flatMap(({ name, left }) => (left.length > 0 ? `${name}[${left.join(" ")}]` : []))
    .join(" ");

/** All that somebody has on their page, without some services. */
const homeWithout = (...missing: string[]) =>
  [...loose.filter((id) => !missing.includes(id)), foldersWithout(...missing)].join(" ");
const home = homeWithout();

const locked = listServicesForRole("user").filter((id) => !SEEKER_PAGE_SERVICE_IDS.includes(id));
const gathered = `seeker-locked[${locked.join(" ")}]`;

interface Story {
  stored: string[];
  dock?: string;
  user?: PortalUser;
  /** What the role's blueprint wants in the dock. */
  roleDock?: string[];
  hidden?: string[];
  built: string[];
}

const stories: Record<string, Story> = {
  "a service that stood in the dock only returns with the next dock": {
    stored: [homeWithout("chat")],
    dock: "contacts chat calls services",
    built: [`${homeWithout("chat")} chat`],
  },
  "a service that the role's dock leaves out comes to the page": {
    stored: [home],
    roleDock: ["calls", "services", "chat"],
    built: [`${home} contacts`],
  },
  "the calendar gets its folder, and what lay in there isn't lost": {
    stored: [`calendar[news] ${homeWithout("news")} ${calendar}`],
    user: { role: " Devotee " },
    built: [`calendar[${calendar}] ${homeWithout("news")} news`],
  },
  "others than devotees get no calendar": {
    stored: [`${calendar} ${home} calendar[${calendar}]`],
    built: [home],
  },
  "god mode opens the calendar, and leaves a seeker's services where they are": {
    stored: [`calendar[${calendar}] ${home}`],
    user: { role: "user", godModeEnabled: true },
    built: [`calendar[${calendar}] ${home}`],
  },
  "deleted services return": {
    stored: [homeWithout("map", "dhama")],
    built: [`${homeWithout("map", "dhama")} map dhama`],
  },
  "a flat page of the past gets the folders of today": {
    stored: ["news contacts chat"],
    built: [[foldersWithout(), "contacts", ...loose].join(" ")],
  },
  "what the server hides is gone, and so is a folder that held nothing else": {
    stored: [`old[map] ${homeWithout("map")}`],
    hidden: ["map", "chat"],
    built: [homeWithout("map", "chat")],
  },
  "whoever looks after the place sees what is hidden": {
    stored: [`calendar[${calendar}] ${home}`],
    user: { role: "Admin" },
    hidden: ["map", "chat"],
    built: [`calendar[${calendar}] ${home}`],
  },
  "the role's favourites come first between the folders": {
    stored: [`chat news path_tracker ${home} cafe library`],
    built: [`path_tracker news chat ${home} library cafe`],
  },
  "every page has the game": {
    stored: [home, "", "news old[cafe cafe gone] news", "cafe zevo_battle_of_sages"],
    built: [
      home,
      "games[zevo_battle_of_sages]",
      "news old[cafe] games[zevo_battle_of_sages]",
      "cafe games[zevo_battle_of_sages]",
    ],
  },
  "a seeker finds in one folder what the profile opens": {
    stored: [home],
    user: { role: "user" },
    built: [`${homeWithout(...locked)} ${gathered}`],
  },
  "what is open to a seeker leaves that folder": {
    stored: [`seeker-locked[chat rooms seva] ${homeWithout("chat", "rooms", "seva")}`],
    user: {},
    built: [`${gathered} ${homeWithout(...locked, "chat", "seva")} chat seva`],
  },
};

test.each(Object.entries(stories))("%s", (_, story) => {
  const {
    stored,
    dock,
    user = { role: "user", isProfileComplete: true },
    roleDock,
    hidden = [],
    built,
  } = story;
  const blueprint = { ...getFallbackBlueprint(user.role), ...(roleDock && { quickAccess: roleDock }) };
  const visibility = Object.fromEntries(
    hidden.map((serviceId) => [serviceId, { visible: false, maintenanceMessage: "" }]),
  );
  const build = (layout = writeLayout(stored, dock)) => buildLayout(layout, user, blueprint, visibility);

  const layout = build();
  expect(describePages(layout)).toEqual(built);
  expect(describeItems(layout.quickAccess)).toBe((roleDock ?? docked).join(" "));
  // Another start changes nothing.
  expect(build(layout)).toEqual(layout);
});

test("the folder that waits for the profile has a true name once that is complete", () => {
  const start = (layout: PortalLayout, user: PortalUser) =>
    buildLayout(layout, user, getFallbackBlueprint(), {});
  const before = start(createDefaultLayout(), { role: "user" });
  const after = start(before, { role: "user", isProfileComplete: true });
  const names = (layout: PortalLayout) => layout.pages[0]?.items.map((item) => "name" in item && item.name);
  expect([names(before)?.at(-1), names(after)?.at(-1)]).toEqual(["Откроется после профиля", "Сообщество"]);
  expect(describePages(after)).toEqual([describePages(before)[0]?.replace("seeker-locked", "community")]);
});

test("a tile that was dragged out of the dock doesn't meet itself there after a restart", () => {
  const { quickAccess, ...layout } = createDefaultLayout();
  const dragged = moveItemToQuickAccess({ ...layout, quickAccess }, 0, "qa-contacts", -1);
  expect(describePages(dragged)[0]).toMatch(/ contacts$/);
  const built = buildLayout(dragged, { role: "devotee" }, getFallbackBlueprint(), {});
  expect(describePages(built)[0]).not.toContain("contacts");
  expect(built.quickAccess).toEqual(quickAccess);
});

test("nor does it when it comes out of the folder into which it was put", () => {
  const hide = (layout: PortalLayout, folderId: string) =>
    addItemToFolder(moveItemToQuickAccess(layout, 0, "qa-contacts", -1), 0, folderId, "qa-contacts");
  const restart = (layout: PortalLayout, user: PortalUser) =>
    buildLayout(layout, user, getFallbackBlueprint(), {});

  const travels = restart(hide(createDefaultLayout(), "folder-travel"), { role: "devotee" });
  expect(describePages(travels)[0]).toContain("contacts");
  expect(describePages(deleteFolder(travels, 0, "folder-travel"))[0]).not.toContain("contacts");

  // The folder of what a seeker may not use yet gives back by itself what is open to them.
  const seeker = restart(createDefaultLayout(), { role: "user" });
  expect(restart(hide(seeker, lockedFolder.id), { role: "user" })).toEqual(seeker);
});
