import * as health from "core/network/networkHealth";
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

test.each([
  [200, 1, []],
  [403, 0, ["upload_timeout", "network"]],
])("after storage status %d, the message of a video is sent %d times", async (status, sent, reported) => {
  const requiredHeaders = { "x-acl": "public" };
  jest
    .spyOn(messageService, "presignMedia")
    .mockResolvedValue({ uploadUrl: "https://store/1", finalUrl: "/uploads/1.mov", requiredHeaders });
  const finalize = jest.spyOn(messageService, "finalizeMedia").mockReset();
  const report = jest.spyOn(health, "reportNetworkFailure").mockReset();
  const put = jest.spyOn(platform, "putFile").mockImplementation(async (_, __, { onProgress }) => {
    onProgress?.(1);
    return status;
  });

  const onProgress = jest.fn();
  await mediaService.uploadVideoCircle(circle, { senderId: 1, recipientId: 2, onProgress }).catch(() => {});
  expect(onProgress.mock.lastCall[0]).toBeLessThan(1); // it can still be cancelled
  expect(put).toHaveBeenCalledWith(
    circle.uri,
    "https://store/1",
    expect.objectContaining({ headers: { "Content-Type": "video/quicktime", "x-acl": "public" } }),
  );
  expect(finalize).toHaveBeenCalledTimes(sent);
  expect(report.mock.calls.flat()).toEqual(reported);
});
