/*
 * Guards rules about the route table that its types can't express: who may open which screen,
 * where each group starts, and that features keep to the conventions for records and journeys. The
 * first two tests use the real table, the others read source files and folders relative to the
 * working directory.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { isOpenTo, type RouteName, routes } from "./routes";

/**
 * Keeps the order of declaration, so the first name is the start screen of that group.
 */
const openTo = (isLoggedIn: boolean) =>
  (Object.keys(routes) as RouteName[]).filter((name) => isOpenTo(routes[name], isLoggedIn));

test("guests start at the log-in and can't open members' screens", () => {
  const [first, ...others] = openTo(false);
  expect(first).toBe("Login");
  expect(others.sort()).toEqual([
    "LegalDocument",
    "Registration",
    "RoleDetail",
    "RoleProfileForm",
    "RoomInviteEntry",
    "SupportHome",
    "SupportTicketForm",
  ]);
});

test("members start at the portal and can open every screen except the log-in", () => {
  const names = openTo(true);
  expect(names[0]).toBe("Portal");
  expect(Object.keys(routes).filter((name) => !names.includes(name as RouteName))).toEqual(["Login"]);
});

// The source code, as the types of the parameters don't exist at runtime.
const areas = readdirSync("features")
  .map((area) => ({ area, file: `features/${area}/routes.ts` }))
  .filter(({ file }) => existsSync(file))
  .map(({ area, file }) => ({ area, code: readFileSync(file, "utf8") }));

// The pattern finds routes whose first parameter ends in `Id`: a line like `  Chat: { userId:
// number }` yields "Chat" and "userId". It relies on an indentation of exactly two spaces.
test("screens of a record start with fresh state when another record is opened", () => {
  const parameters = areas.flatMap(({ code }) => [...code.matchAll(/^ {2}(\w+): \{ (\w+Id)\??: /gm)]);
  const wrong = parameters.filter(([, name]) => !routes[name as RouteName].subject);
  expect(wrong.map(([, name, id]) => `Add subject: "${id}" to ${name}`)).toEqual([]);
});

test("every area has a journey", () => {
  const isTried = (area: string) =>
    existsSync(`e2e/${area}`) && readdirSync(`e2e/${area}`).some((file) => file.endsWith(".test.ts"));
  const untried = areas.filter(({ area }) => !isTried(area));
  expect(untried.map(({ area }) => `Add a journey for features/${area} to e2e/${area}`)).toEqual([]);
});
