import type { SaveToDevice } from "./files.types";

export const saveToDevice: SaveToDevice = async ({ uri, name }) => {
  const answer = await fetch(uri);
  if (answer.status !== 200) throw new Error(`Download error: ${answer.status}`);
  const content = URL.createObjectURL(await answer.blob());
  const link = document.createElement("a");
  link.href = content;
  link.download = name;
  link.click();
  // The browser needs the URL until the download has started.
  setTimeout(() => URL.revokeObjectURL(content), 60_000);
  return "saved";
};
