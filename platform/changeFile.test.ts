/*
 * Runs the browser variant against an in-memory file: the stubbed `fetch` hands out `file`, and
 * the stubbed `createObjectURL` stores the result there again.
 */
import { Blob } from "node:buffer";
import { changeFile } from "./changeFile.web";

test("changes some bytes of a file and keeps all others", async () => {
  let file = new Blob(["a film from Moscow, in colour"], { type: "video/mp4" });
  Object.assign(globalThis, { Blob, fetch: async () => ({ blob: async () => file }) });
  URL.revokeObjectURL = () => {};
  URL.createObjectURL = (changed) => {
    file = changed as Blob;
    return "blob:changed";
  };
  const uri = await changeFile("blob:film", async (read, size) => {
    expect([size, Buffer.from(await read(12, 6)).toString()]).toEqual([29, "Moscow"]);
    // Given in descending order, so the test also covers the sorting. The patch at 23 ends at 29,
    // the file's size, which leaves an empty rest.
    return [
      { at: 23, bytes: Buffer.from("COLOUR") },
      { at: 12, bytes: Buffer.from("------") },
    ];
  });
  expect([uri, await file.text(), file.type]).toEqual([
    "blob:changed",
    "a film from ------, in COLOUR",
    "video/mp4",
  ]);
});
