/*
 * Checks, with a real navigator and a fake source of system back presses, that an open menu still
 * gets the press after another screen was visited.
 */
import { NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";
import { navigationRef } from "core/navigation/open";
import { useSystemBack } from "./useSystemBack";

/**
 * Handlers in the order of registration, newest last. Jest lifts the mock above the imports and
 * lets its factory use only outer variables whose names start with "mock".
 */
const mockHandlers: (() => void)[] = [];
jest.mock("platform/systemBack", () => ({
  watchSystemBack: (onBack: () => void) => {
    mockHandlers.push(onBack);
    return () => mockHandlers.splice(mockHandlers.indexOf(onBack), 1);
  },
}));

const closeMenu = jest.fn();
const Stack = createNativeStackNavigator<ParamListBase>();
const Chat = () => {
  useSystemBack(true, closeMenu);
  return null;
};

test("Android's back button closes an open menu first, also after returning from another screen", async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Chat" component={Chat} />
        <Stack.Screen name="Wallet">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigationRef.navigate("Wallet"));
  await act(async () => navigationRef.goBack());
  // Plays the system by calling the newest handler. If none is registered, nothing runs and the
  // expectation fails.
  await act(async () => mockHandlers.at(-1)?.());
  expect(closeMenu).toHaveBeenCalledTimes(1);
});
