import type { CaptureView } from "./captureView.types";
import { loadCode } from "./lazyCode";

export const captureView: CaptureView = async (view, name) => {
  const { domToPng } = await loadCode(() => import("modern-screenshot"));
  const element = view as unknown as HTMLElement;
  // Browsers load no picture that lies outside the screen, and the capture would wait for it.
  for (const picture of element.querySelectorAll("img")) picture.loading = "eager";
  return { uri: await domToPng(element, { scale: 3 }), type: "image/png", name };
};
