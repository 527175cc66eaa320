import { TextInput, type TextInputProps } from "react-native";
import { growLetters } from "./growLetters.web";
import { getLetterSize } from "./letterSize.web";

const GrowingInput = (props: TextInputProps) => <TextInput {...growLetters(props)} />;

export default getLetterSize() === 1 ? TextInput : GrowingInput;
