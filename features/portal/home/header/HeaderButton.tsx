import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { HeaderCircle } from "./HeaderCircle";
import type { ButtonLook } from "./useHeaderLook";

interface Props {
  label: string;
  onPress: () => void;
  look: ButtonLook;
  icon: LucideIcon;
  size?: number;
  /** Lies beneath the icon. */
  children?: ReactNode;
}

export function HeaderButton({ label, onPress, look, icon: Icon, size = 18, children }: Props) {
  return (
    <Touchable label={label} onPress={onPress} style={styles.target}>
      <HeaderCircle look={look}>
        {children}
        <View>
          <Icon size={size} color={look.ink} />
        </View>
      </HeaderCircle>
    </Touchable>
  );
}

const styles = StyleSheet.create({ target: { alignItems: "center", justifyContent: "center" } });
