/*
 * Picks an icon for a file from the ending of its name, ignoring case, and falls back to a plain
 * file icon.
 */
import type { LucideIcon } from "lucide-react-native";
import File from "lucide-react-native/icons/file";
import FileImage from "lucide-react-native/icons/file-image";
import FileMusic from "lucide-react-native/icons/file-music";
import FileText from "lucide-react-native/icons/file-text";
import FileVideo from "lucide-react-native/icons/file-video-camera";

/**
 * Endings must be in lower case, since the name's ending is lowered before the lookup.
 */
const icons: [LucideIcon, string[]][] = [
  [FileImage, ["jpg", "jpeg", "png", "gif", "webp"]],
  [FileMusic, ["mp3", "wav", "m4a", "aac"]],
  [FileVideo, ["mp4", "mov", "avi", "mkv"]],
  [FileText, ["pdf", "doc", "docx", "txt"]],
];

/** Returns the extension ("pdf"), or the whole name if there is none. */
export const getFileExtension = (fileName = ""): string => fileName.split(".").at(-1) ?? "";

export function getFileIcon(fileName?: string): LucideIcon {
  // "Photo.JPG" gives "jpg"; a missing name gives "", which no row lists.
  const ending = getFileExtension(fileName).toLowerCase();
  return icons.find(([, endings]) => endings.includes(ending))?.[0] ?? File;
}
