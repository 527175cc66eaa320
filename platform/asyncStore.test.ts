import AsyncStorage from "@react-native-async-storage/async-storage";
import { asyncStore } from "./asyncStore";
import { watchFullStorage } from "./fullStorage";

test.each([
  ["a bookmark", "bookmarks_7", 1],
  ["what the server has, too", "cache_news", 0],
])("a full phone that can't store %s", async (_, key, told) => {
  const tell = jest.fn();
  watchFullStorage(tell);
  jest.spyOn(AsyncStorage, "setItem").mockRejectedValueOnce(new Error("No space left"));
  await expect(asyncStore.setItem(key, "[]")).rejects.toThrow("No space left");
  expect(tell).toHaveBeenCalledTimes(told);
});
