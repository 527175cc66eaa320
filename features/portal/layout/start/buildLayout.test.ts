/*
 * Runs whole layouts through `buildLayout` and compares the results as text. Each story writes its
 * pages as strings, `writeLayout` turns them into a layout, and `describePages` turns the built
 * pages back, so an expectation reads like its input. The expected strings are derived from the
 * role's service list and the default folder definitions. The tests after the stories begin with
 * `createDefaultLayout` instead, since they depend on tile ids and folder names, which the strings
 * leave out.
 */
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

/**
 * The calendar is left out because the default user of a story doesn't get it. Stories that show
 * it write its folder themselves.
 */
const folders = DEFAULT_PORTAL_FOLDER_DEFINITIONS.map(({ id, serviceIds }) => ({
  name: id.replace("folder-", ""),
  serviceIds: serviceIds.filter((id) => id !== calendar) as string[],
}));
const inFolders = folders.flatMap(({ serviceIds }) => serviceIds);
/** Services that are in no folder of a new layout are added to the page. */
const loose = listServicesForRole("user").filter((id) => ![...inFolders, ...docked].includes(id));

/** Folders of a new layout, without some services. */
const foldersWithout = (...missing: string[]) =>
  folders
    .map(({ name, serviceIds }) => ({ name, left: serviceIds.filter((id) => !missing.includes(id)) }))
    .flatMap(({ name, left }) => (left.length > 0 ? `${name}[${left.join(" ")}]` : []))
    .join(" ");

/** The whole page of a new layout, without some services. */
const homeWithout = (...missing: string[]) =>
  [...loose.filter((id) => !missing.includes(id)), foldersWithout(...missing)].join(" ");
const home = homeWithout();

/**
 * Keeps the order of `listServicesForRole`, because the folder is filled from that list and not in
 * page order.
 */
const locked = listServicesForRole("user").filter((id) => !SEEKER_PAGE_SERVICE_IDS.includes(id));
const gathered = `seeker-locked[${locked.join(" ")}]`;

interface Story {
  stored: string[];
  dock?: string;
  /**
   * Without it, the story has a seeker whose profile is complete, so no services are gathered in
   * the locked folder.
   */
  user?: PortalUser;
  /** The dock in the role's blueprint. */
  roleDock?: string[];
  hidden?: string[];
  built: string[];
}

/**
 * In the story about main services, tiles before the first folder sort in stretch 0, that folder
 * gets 1, and tiles after it start at 2. So `library` overtakes `cafe` but not the folders. On the
 * short pages of the game's story, index 5 is past the end, so the games folder comes last. In the
 * last story, `chat` returns from the locked folder because it is an open service, while `seva` is
 * dropped there and put back by `putBackMissingServices`, which is why it follows `chat`.
 */
const stories: Record<string, Story> = {
  "a service that was only in the dock is added to the page": {
    stored: [homeWithout("chat")],
    dock: "contacts chat calls services",
    built: [`${homeWithout("chat")} chat`],
  },
  "a service that isn't in the role's dock is added to the page": {
    stored: [home],
    roleDock: ["calls", "services", "chat"],
    built: [`${home} contacts`],
  },
  "the calendar gets its own folder, whose previous contents move to the page": {
    stored: [`calendar[news] ${homeWithout("news")} ${calendar}`],
    user: { role: " Devotee " },
    built: [`calendar[${calendar}] ${homeWithout("news")} news`],
  },
  "only devotees get the calendar": {
    stored: [`${calendar} ${home} calendar[${calendar}]`],
    built: [home],
  },
  "god mode shows the calendar, and keeps a seeker's services in place": {
    stored: [`calendar[${calendar}] ${home}`],
    user: { role: "user", godModeEnabled: true },
    built: [`calendar[${calendar}] ${home}`],
  },
  "deleted services are restored": {
    stored: [homeWithout("map", "dhama")],
    built: [`${homeWithout("map", "dhama")} map dhama`],
  },
  "a page from before there were folders gets the default folders": {
    stored: ["news contacts chat"],
    built: [[foldersWithout(), "contacts", ...loose].join(" ")],
  },
  "hidden services are removed, and folders that contain nothing else": {
    stored: [`old[map] ${homeWithout("map")}`],
    hidden: ["map", "chat"],
    built: [homeWithout("map", "chat")],
  },
  "staff see hidden services": {
    stored: [`calendar[${calendar}] ${home}`],
    user: { role: "Admin" },
    hidden: ["map", "chat"],
    built: [`calendar[${calendar}] ${home}`],
  },
  "the role's main services come first between two folders": {
    stored: [`chat news path_tracker ${home} cafe library`],
    built: [`path_tracker news chat ${home} library cafe`],
  },
  "every page has the game's folder": {
    stored: [home, "", "news old[cafe cafe gone] news", "cafe zevo_battle_of_sages"],
    built: [
      home,
      "games[zevo_battle_of_sages]",
      "news old[cafe] games[zevo_battle_of_sages]",
      "cafe games[zevo_battle_of_sages]",
    ],
  },
  "a seeker's locked services are in one folder": {
    stored: [home],
    user: { role: "user" },
    built: [`${homeWithout(...locked)} ${gathered}`],
  },
  "unlocked services leave that folder": {
    stored: [`seeker-locked[chat rooms seva] ${homeWithout("chat", "rooms", "seva")}`],
    user: {},
    built: [`${gathered} ${homeWithout(...locked, "chat", "seva")} chat seva`],
  },
};

test.each(Object.entries(stories))("%s", (_, story) => {
  // Defaults replace only absent properties: the empty user of the last story stays empty, and its
  // missing role counts as `user`.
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
  // Hidden services are also missing ones, so they are put back near the end of the build. Only
  // the final hiding step keeps them out of this result.
  expect(describePages(layout)).toEqual(built);
  expect(describeItems(layout.quickAccess)).toBe((roleDock ?? docked).join(" "));
  // Building again changes nothing.
  expect(build(layout)).toEqual(layout);
});

test("the folder with locked services is renamed once the profile is complete", () => {
  const start = (layout: PortalLayout, user: PortalUser) =>
    buildLayout(layout, user, getFallbackBlueprint(), {});
  const before = start(createDefaultLayout(), { role: "user" });
  const after = start(before, { role: "user", isProfileComplete: true });
  const names = (layout: PortalLayout) => layout.pages[0]?.items.map((item) => "name" in item && item.name);
  expect([names(before)?.at(-1), names(after)?.at(-1)]).toEqual(["Откроется после профиля", "Сообщество"]);
  // Renaming replaces the folder in place, so apart from its id the page must read the same.
  expect(describePages(after)).toEqual([describePages(before)[0]?.replace("seeker-locked", "community")]);
});

test("a tile that was dragged out of the dock isn't duplicated after a restart", () => {
  const { quickAccess, ...layout } = createDefaultLayout();
  const dragged = moveItemToQuickAccess({ ...layout, quickAccess }, 0, "qa-contacts", -1);
  expect(describePages(dragged)[0]).toMatch(/ contacts$/);
  // The build fills the dock anew, so `qa-contacts` is in it again. The tile on the page still has
  // that id and is removed as its twin.
  const built = buildLayout(dragged, { role: "devotee" }, getFallbackBlueprint(), {});
  expect(describePages(built)[0]).not.toContain("contacts");
  expect(built.quickAccess).toEqual(quickAccess);
});

test("nor is it after it was moved into a folder and out again", () => {
  const hide = (layout: PortalLayout, folderId: string) =>
    addItemToFolder(moveItemToQuickAccess(layout, 0, "qa-contacts", -1), 0, folderId, "qa-contacts");
  const restart = (layout: PortalLayout, user: PortalUser) =>
    buildLayout(layout, user, getFallbackBlueprint(), {});

  const travels = restart(hide(createDefaultLayout(), "folder-travel"), { role: "devotee" });
  // Twins are removed only from the page itself, so the copy in the folder survives the restart.
  // Deleting the folder must not leave that copy on the page.
  expect(describePages(travels)[0]).toContain("contacts");
  expect(describePages(deleteFolder(travels, 0, "folder-travel"))[0]).not.toContain("contacts");

  // The folder with locked services moves unlocked ones back to the page.
  const seeker = restart(createDefaultLayout(), { role: "user" });
  // `contacts` is an open service, so grouping moves it from the locked folder to the page
  // although the dock has it too. The second `dropDockTwins`, which runs after the grouping,
  // removes it again.
  expect(restart(hide(seeker, lockedFolder.id), { role: "user" })).toEqual(seeker);
});
