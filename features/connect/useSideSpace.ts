import { useWindowDimensions } from "react-native";

const widest = 640;

/** Keeps the lines of a list readable on tablets and in wide windows. */
export const useSideSpace = (): number => Math.max(16, (useWindowDimensions().width - widest) / 2);
