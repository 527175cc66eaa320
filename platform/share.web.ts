import { copyText } from "./clipboard";
import type { Share } from "./files.types";
import { saveToDevice } from "./saveToDevice";
import { joinShared } from "./shareText";

export const share: Share = async (content) => {
  const { title, message, url, file } = content;
  const files = file && [new File([await (await fetch(file.uri)).blob()], file.name, { type: file.type })];
  const shared = { title, text: message, url, files };
  if (navigator.canShare?.(shared)) {
    try {
      await navigator.share(shared);
      return "shared";
    } catch (error) {
      if (error instanceof DOMException && error.name === "AbortError") return "dismissed";
      // Some browsers only open the share sheet directly after a press.
    }
  }
  if (file) {
    await saveToDevice(file);
    return "saved";
  }
  await copyText(joinShared(content));
  return "copied";
};
