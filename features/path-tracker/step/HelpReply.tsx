import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { View } from "react-native";

interface Props {
  text: string;
  /** Called with the vertical position, for scrolling to it. */
  onPlace: (top: number) => void;
}

export function HelpReply({ text, onPlace }: Props) {
  return (
    <View aria-live="polite" onLayout={({ nativeEvent }) => onPlace(nativeEvent.layout.y)}>
      <Card>
        <Text selectable>{text}</Text>
      </Card>
    </View>
  );
}
