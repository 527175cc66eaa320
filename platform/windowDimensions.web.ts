import { useWindowDimensions } from "react-native";
import { getLetterSize } from "./letterSize.web";

export default () => ({ ...useWindowDimensions(), fontScale: getLetterSize() });
