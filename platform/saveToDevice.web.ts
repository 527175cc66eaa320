import type { OnProgress, SaveToDevice } from "./files.types";

export const saveToDevice: SaveToDevice = async ({ uri, name }, { onProgress } = {}) => {
  const content = URL.createObjectURL(await download(uri, onProgress));
  const link = document.createElement("a");
  link.href = content;
  link.download = name;
  link.click();
  // The browser needs the address until it has begun to write.
  setTimeout(() => URL.revokeObjectURL(content), 60_000);
  return "saved";
};

async function download(uri: string, onProgress?: OnProgress): Promise<Blob> {
  const answer = await fetch(uri);
  if (answer.status !== 200) throw new Error(`Download error: ${answer.status}`);
  const total = Number(answer.headers.get("content-length"));
  let arrived = 0;
  const counter = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(part, controller) {
      arrived += part.length;
      if (total) onProgress?.(Math.min(1, arrived / total));
      controller.enqueue(part);
    },
  });
  return new Response(answer.body?.pipeThrough(counter), { headers: answer.headers }).blob();
}
