import { useWindowDimensions } from "react-native";

/** Of cards side by side: two on every phone, more where cards would become far wider than their pictures are high. */
export const useColumns = (): number => Math.max(Math.floor(useWindowDimensions().width / 240), 2);
