/*
 * Checks how `payOnce` reacts when the server answers `price_changed`: it asks with the new price,
 * gives up with `Declined` on a no, and on a yes sends again with that price.
 */
import { dialog } from "core/ui/dialog";
import { apiClient } from "./apiClient";
import { ApiFailure, Declined } from "./failure";
import { payOnce } from "./payOnce";
import type { Json } from "./records";

test("a price that has changed is paid only by whoever has read it", async () => {
  const post = jest.spyOn(apiClient, "post");
  const request = { method: "POST", path: "/boost" };
  const change = (price: number) =>
    post.mockRejectedValueOnce(
      new ApiFailure({ status: 409, body: { code: "price_changed", price } as unknown as Json, request }),
    );
  const ask = jest.spyOn(dialog, "confirm");
  const write = jest.fn(String);
  const seen = () => post.mock.calls.map(([, , options]) => options?.headers?.["x-seen-price"]);

  change(250);
  ask.mockResolvedValueOnce(false);
  await expect(payOnce("/boost", {}, 25, write)).rejects.toThrow(Declined);
  expect(write).toHaveBeenLastCalledWith(250);
  expect(seen()).toEqual(["25"]);

  change(250);
  change(300); // while the buyer was reading
  post.mockResolvedValueOnce({ data: { id: 1 } as unknown as Json, status: 200, headers: {} });
  ask.mockResolvedValue(true);
  expect(await payOnce("/boost", {}, 25, write)).toEqual({ id: 1 });
  // The calls add up over both rounds: the first 25 was declined, then 25 led to 250 and 250 to
  // 300, each agreed to before the next request.
  expect(seen()).toEqual(["25", "25", "250", "300"]);
});
