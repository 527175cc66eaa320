/*
 * Creates LiveKit rooms whose remote audio plays by itself, and shows a video track in a `<video>`
 * element for as long as the component is mounted.
 */
import { Room } from "livekit-client";
import { useEffect, useRef } from "react";
import type { CreateSfuRoom, SfuVideoProps } from "./groupCall.types";

export const createSfuRoom: CreateSfuRoom = (options) => {
  const room = new Room(options);
  // Phones play the audio automatically.
  room.on("trackSubscribed", (track) => void (track.kind === "audio" && track.attach()));
  // Without an argument, `detach` releases all elements of the track, including the audio element
  // that `attach` created.
  room.on("trackUnsubscribed", (track) => void track.detach());
  return room;
};

export function SfuVideo({ track, mirrored }: SfuVideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const element = video.current;
    if (!element) return;
    track.attach(element);
    // Releases only this element, so the track keeps playing in others.
    return () => void track.detach(element);
  }, [track]);
  const transform = mirrored ? "scaleX(-1)" : undefined;
  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      style={{ width: "100%", height: "100%", objectFit: "cover", transform }}
    />
  );
}
