import { TextInput, type TextInputProps } from "react-native";
import { getFontScale } from "./fontScale.web";
import { scaleFont } from "./scaleFont.web";

const GrowingInput = (props: TextInputProps) => <TextInput {...scaleFont(props)} />;

export default getFontScale() === 1 ? TextInput : GrowingInput;
