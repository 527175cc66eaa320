// The types of react-native-svg for browsers lack `SvgProps`, and with it the size and colour of all icons.

export type { SvgProps } from "../node_modules/react-native-svg/lib/typescript/elements/Svg";
export * from "../node_modules/react-native-svg/lib/typescript/index";
export { default } from "../node_modules/react-native-svg/lib/typescript/index";
