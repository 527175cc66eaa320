/*
 * Runs each person through all five name functions, so one row shows how the display name, call
 * name, handle, nickname and avatar initial differ for the same data. The rows go from full names
 * down to no person at all.
 */
import {
  type NamedPerson,
  resolveUserCallDisplayName,
  resolveUserCallHandle,
  resolveUserDisplayInitial,
  resolveUserDisplayName,
  resolveUserNicknameLabel,
} from "./displayNames";

const fallbackLabel = "Гость";

// Names that differ only in case, "Vera" and "VERA", aren't shown twice on a call. For null, the
// display name is empty and the initial is "?", yet the handle still falls back to the label. An
// emoji has to survive whole as an initial.
test.each<
  [
    person: NamedPerson | null,
    name: string,
    onCall: string,
    handle: string,
    nickname: string,
    initial: string,
  ]
>([
  [{ spiritualName: " ", karmicName: "Вера" }, "Вера", "Вера", "Вера", "", "В"],
  [{ spiritualName: "Radha", karmicName: "Vera" }, "Radha", "Radha (Vera)", "Vera", "", "R"],
  [{ spiritualName: "Vera", karmicName: "VERA", ID: 3 }, "Vera", "Vera", "VERA", "", "V"],
  [{ nickname: "gopal", email: "g@selvara.example" }, "gopal", "gopal", "@gopal", "@gopal", "G"],
  [{ nicknameDisplay: "@Gopal", nickname: "gopal" }, "@Gopal", "@Gopal", "@Gopal", "@Gopal", "@"],
  [{ email: "g@selvara.example" }, "g@selvara.example", "g@selvara.example", "g@selvara.example", "", "G"],
  [{ karmicName: "🪷 Padma" }, "🪷 Padma", "🪷 Padma", "🪷 Padma", "", "🪷"],
  [{ ID: 7 }, "Гость #7", "Гость #7", "Гость #7", "", "Г"],
  [{}, "Гость", "Гость", "Гость", "", "Г"],
  [null, "", "", "Гость", "", "?"],
])("%j is shown as %s", (person, name, onCall, handle, nickname, initial) => {
  expect(resolveUserDisplayName(person, { fallbackLabel })).toBe(name);
  expect(resolveUserCallDisplayName(person, { fallbackLabel })).toBe(onCall);
  expect(resolveUserCallHandle(person, { fallbackLabel })).toBe(handle);
  expect(resolveUserNicknameLabel(person)).toBe(nickname);
  expect(resolveUserDisplayInitial(person, { fallbackLabel })).toBe(initial);
});

// A blank label is skipped like a blank name, so the built-in "User" takes its place before the id
// is added.
test("a user without a name is shown as 'User', also with a blank fallback label", () => {
  expect(resolveUserDisplayName({ ID: 7 })).toBe("User #7");
  expect(resolveUserDisplayName({ ID: 7 }, { fallbackLabel: " " })).toBe("User #7");
});
