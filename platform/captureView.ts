/*
 * Renders a view to a PNG file and describes it as a form part, loading the capture library on
 * demand.
 */
import type { CaptureView } from "./captureView.types";

export const captureView: CaptureView = async (view, name) => {
  const { captureRef } = await import("react-native-view-shot");
  const place = await captureRef(view, { format: "png" });
  // iPhones return a path without a scheme.
  return { uri: place.startsWith("file:") ? place : `file://${place}`, type: "image/png", name };
};
