import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { allowPersonalData, deletePersonalData, personalValue, storedValue } from "./storedValue";

const drafts = storedValue<string[]>("drafts", { initial: [] });

beforeEach(() => drafts.remove());

test("concurrent updates are all applied", async () => {
  const add = (text: string) => drafts.update((texts) => [...texts, text]);
  await Promise.all([add("a"), add("b"), add("c")]);
  expect(await drafts.get()).toEqual(["a", "b", "c"]);
});

test("an unreadable value is kept under another name, and not overwritten by the next update", async () => {
  const report = jest.spyOn(log, "failure").mockReturnValue();
  await asyncStore.setItem("drafts", '["a", "b');
  await drafts.update((texts) => [...texts, "c"]);
  expect(await drafts.get()).toEqual(["c"]);
  expect(await asyncStore.getItem("drafts.unreadable")).toBe('["a", "b');
  expect(report).toHaveBeenCalled();
});

test("an update fails if the storage can't be read, instead of overwriting the value", async () => {
  await drafts.set(["a"]);
  jest.mocked(asyncStore.getItem).mockRejectedValueOnce(new Error("locked"));
  await expect(drafts.update(() => ["b"])).rejects.toThrow("locked");
  expect(await drafts.get()).toEqual(["a"]);
});

test("a value stored without a user id by an earlier version belongs to the user who was signed in then", async () => {
  await asyncStore.multiSet([
    ["first_account", "1"],
    ["notes", '"old"'],
  ]);
  const notes = personalValue("notes", { initial: "" });
  expect(await notes(2).get()).toBe("");
  expect(await notes(1).get()).toBe("old");
  expect(await asyncStore.getItem("notes")).toBeNull();
});

test("deletePersonalData deletes the data of that user only, and nothing is stored for them later", async () => {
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
  await deletePersonalData(2);
  const names = await asyncStore.getAllKeys();
  expect([...theirs, ...others].filter((name) => names.includes(name))).toEqual(others);
  const left = [diary(2), secret(2), diary(12), secret(12)].map((value) => value.get());
  expect(await Promise.all(left)).toEqual(["", "", "mine", "mine"]);

  const late = async () => {
    for (const value of [diary, secret]) await value(2).set("late");
    return Promise.all([diary(2).get(), secret(2).get()]);
  };
  expect(await late()).toEqual(["", ""]);
  allowPersonalData(2); // the server was reset and has given the id to another user
  expect(await late()).toEqual(["late", "late"]);
});

test("a held value is available at once and written with a delay, but not after it was deleted", async () => {
  jest.useFakeTimers();
  const news = personalValue<string[]>("news", { initial: [], isHeld: true });
  const readText = () => asyncStore.getItem("news@3");
  for (const word of ["a", "b"]) await news(3).update((words) => [...words, word]);
  expect([await news(3).get(), await readText()]).toEqual([["a", "b"], null]);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await readText()).toBe('["a","b"]');

  await news(3).set(["late"]);
  await deletePersonalData(3);
  await jest.advanceTimersByTimeAsync(5000);
  expect([await news(3).get(), await readText()]).toEqual([[], null]);
  jest.useRealTimers();
});
