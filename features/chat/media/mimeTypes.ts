import type { MediaAttachment } from "./MediaSending";

/** Non-standard types that some phones report. */
const aliases: Record<string, string> = {
  "audio/x-m4a": "audio/mp4",
  "audio/m4a": "audio/mp4",
  "audio/x-wav": "audio/wav",
};

const byEnding: Record<string, string> = {
  mp3: "audio/mpeg",
  wav: "audio/wav",
  aac: "audio/aac",
  mov: "video/quicktime",
  m4v: "video/x-m4v",
};

const defaults: Record<MediaAttachment["type"], string> = {
  image: "image/jpeg",
  audio: "audio/mp4",
  video_circle: "video/mp4",
  document: "application/octet-stream",
};

/** Returns the standard MIME type: "audio/x-m4a; codecs=..." becomes "audio/mp4". */
export function normalizeMediaMimeType({ type, mimeType, name }: MediaAttachment): string {
  const [given = ""] = mimeType.toLowerCase().split(";");
  const known = aliases[given.trim()] ?? given.trim();
  if (known) return known;
  const ending = byEnding[name.toLowerCase().split(".").at(-1) ?? ""];
  const kind = defaults[type].split("/")[0];
  return ending?.startsWith(`${kind}/`) ? ending : defaults[type];
}
