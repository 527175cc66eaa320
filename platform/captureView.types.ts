import type { View } from "react-native";
import type { FilePart } from "./formData.types";

/**
 * Makes a PNG file of a view, also of one that lies outside the screen. On Android the view needs `collapsable={false}`.
 */
export type CaptureView = (view: View, name: string) => Promise<FilePart>;
