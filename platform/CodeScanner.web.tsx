import readCode from "jsqr";
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import type { AskForCamera, CodeScannerComponent } from "./CodeScanner.types";

const camera = { video: { facingMode: "environment", width: { ideal: 1280 } } };

/** Scan interval in milliseconds. Scanning blocks the page for a moment. */
const pause = 250;

/** Pictures are scaled down to this size in pixels, which speeds up scanning. */
const longestSide = 800;

export const askForCamera: AskForCamera = async () => {
  const stream = await openCamera();
  stop(stream);
  return stream !== undefined;
};

/** Detects only QR codes. */
export const CodeScanner: CodeScannerComponent = ({ onCode, isLit = false, style }) => {
  const video = useRef<HTMLVideoElement>(null);
  const [stream, setStream] = useState<MediaStream>();
  const emit = useEffectEvent(onCode);

  useEffect(() => {
    const opening = openCamera();
    void opening.then(setStream);
    return () => void opening.then(stop);
  }, []);

  useEffect(() => {
    const view = video.current;
    if (!view || !stream) return;
    view.srcObject = stream;
    const canvas = document.createElement("canvas");
    const timer = setInterval(() => {
      const text = readPicture(view, canvas);
      if (text) emit(text);
    }, pause);
    return () => clearInterval(timer);
  }, [stream]);

  useEffect(() => {
    const light = { torch: isLit } as MediaTrackConstraintSet; // missing in the types
    // Few cameras have a torch.
    for (const track of stream?.getVideoTracks() ?? [])
      track.applyConstraints({ advanced: [light] }).catch(() => {});
  }, [stream, isLit]);

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      style={{ objectFit: "cover", ...(StyleSheet.flatten(style) as CSSProperties) }}
    />
  );
};

/** Undefined without a permission, a camera or HTTPS. */
async function openCamera(): Promise<MediaStream | undefined> {
  return navigator.mediaDevices?.getUserMedia(camera).catch(() => undefined);
}

function stop(stream?: MediaStream): void {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

function readPicture(video: HTMLVideoElement, canvas: HTMLCanvasElement): string | undefined {
  const { videoWidth, videoHeight } = video;
  if (videoWidth === 0) return undefined; // no picture yet
  const scale = Math.min(1, longestSide / Math.max(videoWidth, videoHeight));
  canvas.width = Math.round(videoWidth * scale);
  canvas.height = Math.round(videoHeight * scale);
  const context = canvas.getContext("2d", { willReadFrequently: true });
  if (!context) return undefined;
  context.drawImage(video, 0, 0, canvas.width, canvas.height);
  const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
  return readCode(data, width, height, { inversionAttempts: "dontInvert" })?.data;
}
