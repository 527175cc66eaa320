import { isOpenTo, type RouteName, routes } from "./routes";

const openTo = (isLoggedIn: boolean) =>
  (Object.keys(routes) as RouteName[]).filter((name) => isOpenTo(routes[name], isLoggedIn));

test("guests come in by the invitation and see nothing that is for members", () => {
  const [first, ...others] = openTo(false);
  expect(first).toBe("RoomInviteEntry");
  expect(others.sort()).toEqual([
    "LegalDocument",
    "Login",
    "Registration",
    "RoleDetail",
    "RoleProfileForm",
    "SupportHome",
    "SupportTicketForm",
  ]);
});

test("members start at the portal and can open every screen but the log-in", () => {
  const names = openTo(true);
  expect(names[0]).toBe("Portal");
  expect(names).toHaveLength(151);
  expect(names).not.toContain("Login");
});
