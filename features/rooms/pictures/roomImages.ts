/** Picture presets for rooms. Their titles are in `chat.presets`. */
export const ROOM_IMAGE_PRESETS = [
  { id: "krishna", emoji: "🕉️" },
  { id: "japa", emoji: "📿" },
  { id: "kirtan", emoji: "🪈" },
  { id: "scriptures", emoji: "📖" },
  { id: "lotus", emoji: "🌺" },
  { id: "tulasi", emoji: "🌿" },
  { id: "deity", emoji: "🙏" },
  { id: "peacock", emoji: "🦚" },
] as const;

/** Emoji by `imageUrl`; anything else is the path of a photo. The last two are no longer offered. */
export const ROOM_IMAGE_EMOJI: Record<string, string | undefined> = {
  ...Object.fromEntries(ROOM_IMAGE_PRESETS.map(({ id, emoji }) => [id, emoji])),
  om: "🕉️",
  general: "🕉️",
};
