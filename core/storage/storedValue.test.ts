import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { forgetPerson, personalValue, storedValue, welcomePerson } from "./storedValue";

const drafts = storedValue<string[]>("drafts", { initial: [] });

beforeEach(() => drafts.remove());

test("changes made at once all last", async () => {
  const add = (text: string) => drafts.update((texts) => [...texts, text]);
  await Promise.all([add("a"), add("b"), add("c")]);
  expect(await drafts.get()).toEqual(["a", "b", "c"]);
});

test("an unreadable text is set aside, not lost under the next change", async () => {
  const report = jest.spyOn(log, "failure").mockReturnValue();
  await asyncStore.setItem("drafts", '["a", "b');
  await drafts.update((texts) => [...texts, "c"]);
  expect(await drafts.get()).toEqual(["c"]);
  expect(await asyncStore.getItem("drafts.unreadable")).toBe('["a", "b');
  expect(report).toHaveBeenCalled();
});

test("a store that can't be read now is not overwritten", async () => {
  await drafts.set(["a"]);
  jest.mocked(asyncStore.getItem).mockRejectedValueOnce(new Error("locked"));
  await expect(drafts.update(() => ["b"])).rejects.toThrow("locked");
  expect(await drafts.get()).toEqual(["a"]);
});

test("what an earlier version kept without a name goes to whoever was signed in then", async () => {
  await asyncStore.multiSet([
    ["first_account", "1"],
    ["notes", '"old"'],
  ]);
  const notes = personalValue("notes", { initial: "" });
  expect(await notes(2).get()).toBe("");
  expect(await notes(1).get()).toBe("old");
  expect(await asyncStore.getItem("notes")).toBeNull();
});

test("what is forgotten is that one person's", async () => {
  const diary = personalValue("diary", { initial: "" });
  const secret = personalValue("secret", { initial: "", isSecret: true });
  for (const value of [diary, secret]) for (const person of [2, 12]) await value(person).set("mine");
  const theirs = [
    "chat_draft_v1:2:room:7",
    "chat_unsent_v1:2:7",
    "bookmarks_2",
    "last_read_bg_2",
    "prompt:2",
  ];
  const others = [
    "chat_draft_v1:7:2",
    "chat_draft_v1:12:2",
    "bookmarks_12",
    "last_read_bg_12",
    "countries_2",
  ];
  await asyncStore.multiSet([...theirs, ...others].map((name) => [name, "mine"]));
  await forgetPerson(2);
  const names = await asyncStore.getAllKeys();
  expect([...theirs, ...others].filter((name) => names.includes(name))).toEqual(others);
  const left = [diary(2), secret(2), diary(12), secret(12)].map((value) => value.get());
  expect(await Promise.all(left)).toEqual(["", "", "mine", "mine"]);

  const late = async () => {
    for (const value of [diary, secret]) await value(2).set("late");
    return Promise.all([diary(2).get(), secret(2).get()]);
  };
  expect(await late()).toEqual(["", ""]);
  welcomePerson(2); // another server has somebody else under this number
  expect(await late()).toEqual(["late", "late"]);
});

test("what changes all the time is at hand at once and written in the pauses, but not once it was forgotten", async () => {
  jest.useFakeTimers();
  const news = personalValue<string[]>("news", { initial: [], isHeld: true });
  const readText = () => asyncStore.getItem("news@3");
  for (const word of ["a", "b"]) await news(3).update((words) => [...words, word]);
  expect([await news(3).get(), await readText()]).toEqual([["a", "b"], null]);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await readText()).toBe('["a","b"]');

  await news(3).set(["late"]);
  await forgetPerson(3);
  await jest.advanceTimersByTimeAsync(5000);
  expect([await news(3).get(), await readText()]).toEqual([[], null]);
  jest.useRealTimers();
});
