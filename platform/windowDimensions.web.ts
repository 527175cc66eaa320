import { useWindowDimensions } from "react-native";
import { getLetterSize } from "./letterSize.web";

const useDimensions = () => ({ ...useWindowDimensions(), fontScale: getLetterSize() });

export default getLetterSize() === 1 ? useWindowDimensions : useDimensions;
