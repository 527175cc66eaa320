import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import * as health from "core/network/networkHealth";
import { changeSession } from "core/session/session";
import type { User } from "core/session/user";
import * as platform from "platform/putFile";
import { messageService } from "../messages/messageService";
import type { MediaAttachment } from "./MediaSending";
import { mediaService } from "./mediaService";

const circle: MediaAttachment = {
  uri: "file:///circle.mov",
  type: "video_circle",
  name: "circle.mov",
  size: 900,
  mimeType: "",
  duration: 12,
};

test("a circle whose answer was lost is there once, though its file lies elsewhere at the next try", async () => {
  changeSession({ user: { ID: 1 } as User });
  jest.spyOn(platform, "putFile").mockResolvedValue(200);
  const answer = (data: object) => ({ data: data as unknown as Json, status: 200, headers: {} });
  const history = jest.spyOn(apiClient, "get").mockResolvedValueOnce(answer({ items: [] }));
  const post = jest
    .spyOn(apiClient, "post")
    .mockResolvedValueOnce(answer({ uploadUrl: "https://store/1", finalUrl: "/uploads/1.mov" }))
    .mockRejectedValueOnce(new ApiFailure({ code: "ERR_NETWORK", request: { method: "POST", path: "" } }))
    .mockResolvedValueOnce(answer({ uploadUrl: "https://store/2", finalUrl: "/uploads/2.mov" }));
  const send = () => mediaService.uploadVideoCircle(circle, { senderId: 1, recipientId: 2 });
  await expect(send()).rejects.toThrow();
  history.mockResolvedValueOnce(answer({ items: [{ id: 8, senderId: 1, type: "video_circle" }] }));
  expect((await send()).ID).toBe(8);
  expect(post).toHaveBeenCalledTimes(3);
});

test.each([
  [200, 1, []],
  [403, 0, ["upload_timeout", "network"]],
])("a video whose storage answers %d is sent %d times", async (status, sent, reported) => {
  const requiredHeaders = { "x-acl": "public" };
  jest
    .spyOn(messageService, "presignMedia")
    .mockResolvedValue({ uploadUrl: "https://store/1", finalUrl: "/uploads/1.mov", requiredHeaders });
  const finalize = jest.spyOn(messageService, "finalizeMedia").mockReset();
  const report = jest.spyOn(health, "reportNetworkFailure").mockReset();
  const put = jest.spyOn(platform, "putFile").mockResolvedValue(status);

  await mediaService.uploadVideoCircle(circle, { senderId: 1, recipientId: 2 }).catch(() => {});
  expect(put).toHaveBeenCalledWith(
    circle.uri,
    "https://store/1",
    expect.objectContaining({ headers: { "Content-Type": "video/quicktime", "x-acl": "public" } }),
  );
  expect(finalize).toHaveBeenCalledTimes(sent);
  expect(report.mock.calls.flat()).toEqual(reported);
});
