import { useIsFocused } from "@react-navigation/native";
import { ScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { getScreen, loadScreen } from "core/navigation/screens";
import { Screen } from "core/ui/Screen";
import { Failed, Loading } from "core/ui/states";
import { useEffect, useState } from "react";
import { Platform, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type RouteName, routes } from "./routes";

interface Props {
  route: { name: string; params?: object };
}

/** Draws any route: its header, and its screen with the parameters as props. */
export function ScreenHost({ route: { name, params } }: Props) {
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const { title, subject, presentation, isFullHeight } = routes[name as RouteName];
  const key = subject && String((params as Record<string, unknown> | undefined)?.[subject]);
  const content = <ScreenCode key={key} name={name as RouteName} params={params} />;
  // iOS lays modal screens as cards below its bar.
  const isCard = Platform.OS === "ios" && (presentation === "modal" || presentation === "sheet");
  // In browsers a covered screen keeps its size, or lists would lose their place.
  const isHidden = Platform.OS === "web" && !isFocused;
  const covered = isCard ? 0 : top;
  return (
    <View style={[styles.fill, { paddingTop: isFullHeight ? 0 : covered }, isHidden && styles.hidden]}>
      <ScreenPlace value={{ top: covered, isBelowBar: !isFullHeight, isInFront: isFocused }}>
        {title === undefined ? (
          content
        ) : (
          <Screen title={typeof title === "function" ? title(t) : t(title)}>{content}</Screen>
        )}
      </ScreenPlace>
    </View>
  );
}

/** `open` has loaded the code already; a link or a sign-in can lead here before. */
function ScreenCode({ name, params }: { name: RouteName; params?: object }) {
  const route = routes[name];
  const [LoadedScreen, setLoadedScreen] = useState(() => getScreen(route));
  const [failure, setFailure] = useState<unknown>();

  useEffect(() => {
    if (LoadedScreen || failure) return;
    loadScreen(route).then((screen) => setLoadedScreen(() => screen), setFailure);
  }, [route, LoadedScreen, failure]);

  if (LoadedScreen) return <LoadedScreen {...params} />;
  const state = failure ? <Failed error={failure} onRetry={() => setFailure(undefined)} /> : <Loading />;
  // A screen that draws its own header can't do so yet, and the way back has to be there.
  return route.title === undefined ? <Screen title="">{state}</Screen> : state;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // React Native's types leave out what only browsers know.
  hidden: { visibility: "hidden" } as ViewStyle,
});
