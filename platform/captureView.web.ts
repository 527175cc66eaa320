import type { CaptureView } from "./captureView.types";
import { loadCode } from "./lazyCode";

export const captureView: CaptureView = async (view, name) => {
  const { domToPng } = await loadCode(() => import("modern-screenshot"));
  const page = view as unknown as HTMLElement;
  return { uri: await domToPng(page, { scale: 3 }), type: "image/png", name };
};
