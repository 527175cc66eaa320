/*
 * The seed is checked before any simulation starts, so this runs quickly.
 */
import { run } from "./simulate";

test("a seed that isn't a number is refused", async () => {
  await expect(run(["chats", "15", "--from=7"])).rejects.toThrow("--from=7");
});
