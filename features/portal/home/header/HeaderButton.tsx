/*
 * Draws a pressable header circle with one icon in it. `headerPlace` sizes the touch area, while
 * the look supplies the icon's ink here and the circle's colours, shadow and blur in
 * `HeaderCircle`. Children come first, so the icon is painted over them.
 */
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { View } from "react-native";
import { HeaderCircle, headerPlace } from "./HeaderCircle";
import type { ButtonLook } from "./useHeaderLook";

interface Props {
  label: string;
  onPress: () => void;
  look: ButtonLook;
  icon: LucideIcon;
  size?: number;
  /** Rendered behind the icon. */
  children?: ReactNode;
}

export function HeaderButton({ label, onPress, look, icon: Icon, size = 18, children }: Props) {
  return (
    <Touchable label={label} onPress={onPress} style={headerPlace}>
      <HeaderCircle look={look}>
        {children}
        <View>
          <Icon size={size} color={look.ink} />
        </View>
      </HeaderCircle>
    </Touchable>
  );
}
