import { ApiFailure } from "core/api/failure";
import { changeSession } from "core/session/session";
import { dropCopy, readWithCopy } from "./deviceCopies";

const request = { method: "GET", path: "/yatra/5" };
const fail = (facts: { status?: number; code?: "ERR_NETWORK" }) => async () => {
  throw new ApiFailure({ ...facts, request });
};
const offline = fail({ code: "ERR_NETWORK" });
const signIn = (ID: number) => changeSession({ user: { ID } as never });

beforeEach(async () => {
  signIn(1);
  await readWithCopy("yatra 5", async () => "Vrindavan");
});
afterEach(() => jest.restoreAllMocks());

test("without a line or with a broken server the last copy answers, for an hour", async () => {
  expect(await readWithCopy("yatra 5", offline)).toBe("Vrindavan");
  expect(await readWithCopy("yatra 5", fail({ status: 502 }))).toBe("Vrindavan");
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + 3_600_000);
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
});

test("what the server refuses is gone, as is what has changed", async () => {
  await expect(readWithCopy("yatra 5", fail({ status: 404 }))).rejects.toThrow();
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
  await readWithCopy("yatra 5", async () => "Mayapur");
  await dropCopy("yatra 5");
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
});

test("nobody reads another person's copies", async () => {
  signIn(2);
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
});
