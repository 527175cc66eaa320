import { useBackground } from "core/settings/useSetting";
import { isGradientLight, splitGradient } from "core/theme/lightness";
import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";

type Props = Omit<ComponentProps<typeof Screen>, "backdrop">;

/** Screen on the background of the user's portal, if that is a gradient. */
export function BackgroundWrapper(props: Props) {
  const { type, value } = useBackground("portal");
  const [first, second, ...more] = type === "gradient" ? splitGradient(value) : [];
  if (!first || !second) return <Screen {...props} backdrop={<View />} />;
  return (
    // Light or dark mode follows the background, not the app's setting, so that all text is readable.
    <Look value={isGradientLight(value, 0.18) ? "light" : "dark"}>
      <Screen
        {...props}
        backdrop={
          <LinearGradient
            colors={[first, second, ...more]}
            start={[0, 0]}
            end={[1, 1]}
            style={StyleSheet.absoluteFill}
          />
        }
      />
    </Look>
  );
}
