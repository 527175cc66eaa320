import { isOpenTo, type RouteName, routes } from "./routes";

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
