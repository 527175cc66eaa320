import type { CaptureView } from "./captureView.types";
import { loadCode } from "./lazyCode";

export const captureView: CaptureView = async (view, name) => {
  const { domToPng } = await loadCode(() => import("modern-screenshot"));
  const element = view as unknown as HTMLElement;
  // Off-screen pictures aren't loaded by default, and the capture would wait for them.
  for (const picture of element.querySelectorAll("img")) picture.loading = "eager";
  return { uri: await domToPng(element, { scale: 3 }), type: "image/png", name };
};
