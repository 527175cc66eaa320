import type { View } from "react-native";
import type { FilePart } from "./formData.types";

/** Creates a PNG file of a view, which may be off-screen. On Android the view needs `collapsable={false}`. */
export type CaptureView = (view: View, name: string) => Promise<FilePart>;
