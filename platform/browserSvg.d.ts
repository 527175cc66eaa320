// In browsers the kit's own types leave out `SvgProps`, and with it the size and colour of every icon.

export type { SvgProps } from "../node_modules/react-native-svg/lib/typescript/elements/Svg";
export * from "../node_modules/react-native-svg/lib/typescript/index";
export { default } from "../node_modules/react-native-svg/lib/typescript/index";
