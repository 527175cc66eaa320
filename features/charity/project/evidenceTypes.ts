/*
 * Gives each type of evidence an icon and a translated name, accepting any string so that new
 * types don't break the tiles.
 */
import type { Translation } from "core/language/useTranslation";
import type { LucideIcon } from "lucide-react-native";
import Camera from "lucide-react-native/icons/camera";
import FileText from "lucide-react-native/icons/file-text";
import Video from "lucide-react-native/icons/video";

const icons = new Map<string, LucideIcon>([
  ["video", Video],
  ["receipt", FileText],
  ["report", FileText],
]);

/**
 * Photos have no entry and get the camera through the fallback, as unknown types do.
 */
export const getTypeIcon = (type: string): LucideIcon => icons.get(type) ?? Camera;

/**
 * Lists the types that have a text; others are never looked up.
 */
const types = new Set(["photo", "video", "receipt", "report"]);

/** Empty for unknown types. */
export const nameType = (type: string, find: Translation["find"]): string =>
  (types.has(type) && find(`charity.evidence.${type}`)) || "";
