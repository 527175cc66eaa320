import { NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render } from "@testing-library/react-native";
import { Text } from "react-native";
import { navigationRef } from "./open";
import { useReplace } from "./useReplace";

const Stack = createNativeStackNavigator<ParamListBase>();

function Screen({ route }: { route: { name: string } }) {
  const replace = useReplace();
  return <Text onPress={() => replace("Shops")}>{route.name}</Text>;
}

const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test("replaces its own screen, and keeps those above it", async () => {
  const routes = ["Portal", "EditShop", "Chat"].map((name) => ({ name }));
  const { getByText } = await render(
    <NavigationContainer ref={navigationRef} initialState={{ index: 2, routes }}>
      <Stack.Navigator>
        {["Portal", "EditShop", "Chat", "Shops"].map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const screen = getByText("EditShop", { includeHiddenElements: true });
  const { onPress } = screen.props;
  await fireEvent.press(screen);
  expect(names()).toEqual(["Portal", "Shops", "Chat"]);
  await act(() => onPress?.()); // its screen is already replaced, so nothing happens
  expect(names()).toEqual(["Portal", "Shops", "Chat"]);
});
