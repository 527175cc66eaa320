/*
 * Checks which theme a role gets, and which of its colours come from the role and which from the
 * mode.
 */
import { resolvePortalRole, useRoleTheme } from "./roleThemes";
import { ScreenThemeDark, ScreenThemeLight } from "./screenThemes";

// "toString" would find an inherited member if roles were looked up in a plain object.
test.each([
  ["devotee", "devotee"],
  ["admin", "user"],
  ["", "user"],
  [undefined, "user"],
  ["toString", "user"],
])("the role %s has the theme %s", (role, look) => {
  expect(resolvePortalRole(role)).toBe(look);
});

test("the role defines the accent, the mode all other colours; dark is the default", () => {
  const light = useRoleTheme("yogi", false);
  expect(light.colors).toMatchObject({ accent: "#0EA5E9", accentSoft: "rgba(14,165,233,0.08)" });
  expect(light.colors.background).toBe(ScreenThemeLight.colors.background);

  const dark = useRoleTheme("yogi");
  expect(dark.colors).toMatchObject({ accent: "#0EA5E9", accentSoft: "rgba(14,165,233,0.2)" });
  expect(dark.colors.background).toBe(ScreenThemeDark.colors.background);
  // `toBe` compares identity: an equal copy would fail.
  expect(useRoleTheme("yogi", true)).toBe(dark);
});
