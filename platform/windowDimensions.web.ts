/*
 * Adds the app's font scale to the window size, unless it is 1 at load.
 */
import { useWindowDimensions } from "react-native";
import { getFontScale } from "./fontScale.web";

const useDimensions = () => ({ ...useWindowDimensions(), fontScale: getFontScale() });

export default getFontScale() === 1 ? useWindowDimensions : useDimensions;
