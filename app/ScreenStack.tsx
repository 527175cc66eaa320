import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { AnyRoute } from "core/navigation/routes";
import { useUser } from "core/session/UserProvider";
import { useTheme } from "core/ui/useTheme";
import { Platform } from "react-native";
import { createStack } from "./createStack";
import { freezeWhenCovered } from "./freezeWhenCovered";
import { isOpenTo, type RouteName, routes } from "./routes";
import { ScreenHost } from "./ScreenHost";
import { useStartBeneath } from "./useStartBeneath";

const Stack = createStack();
const isAndroid = Platform.OS === "android";

/**
 * The app's one navigation stack. It contains the screens that are open to guests or to members, so it changes at
 * sign-in and sign-out.
 */
export function ScreenStack() {
  const { isLoggedIn } = useUser();
  const { colors } = useTheme();
  useStartBeneath(isLoggedIn);
  const names = (Object.keys(routes) as RouteName[]).filter((name) => isOpenTo(routes[name], isLoggedIn));
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {names.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={ScreenHost}
          getId={({ params }) => findSubject(routes[name], params)}
          options={getOptions(routes[name], colors.background)}
          layout={isAndroid && !routes[name].staysAwake ? freezeWhenCovered : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}

/** `open` returns to a screen with the same subject. Undefined if the route has none. */
function findSubject({ subject }: AnyRoute, params?: object): string | undefined {
  const values = params as Record<string, unknown> | undefined;
  return subject && String([subject].flat().map((name) => values?.[name]));
}

function getOptions(route: AnyRoute, background: string): NativeStackNavigationOptions {
  return {
    animation: getAnimation(route),
    presentation: getPresentation(route),
    gestureEnabled: route.backSwipe ?? true,
    contentStyle: { backgroundColor: route.background ?? (isAndroid ? background : "transparent") },
  };
}

function getAnimation(route: AnyRoute): NativeStackNavigationOptions["animation"] {
  if (route.presentation === "sheet") return "slide_from_bottom";
  switch (route.transition) {
    case "slide":
      return "slide_from_right";
    case "quick":
      return isAndroid ? "none" : "slide_from_right";
    case undefined:
      return isAndroid ? "fade" : "slide_from_right";
    default:
      return route.transition;
  }
}

/** Other screens leave it to the stack: iOS shows screens above a modal one, such as a call, only as modals. */
function getPresentation({ presentation }: AnyRoute): NativeStackNavigationOptions["presentation"] {
  if (presentation === "fullScreen") return "fullScreenModal";
  return presentation && "modal";
}
