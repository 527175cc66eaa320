import { NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render } from "@testing-library/react-native";
import { Text } from "react-native";
import { navigationRef } from "./open";
import { useClose } from "./useClose";

const Stack = createNativeStackNavigator<ParamListBase>();

function Screen({ route }: { route: { name: string } }) {
  return <Text onPress={useClose()}>{route.name}</Text>;
}

const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test("closes its own screen, even if another one was opened above it", async () => {
  const routes = ["Shops", "EditShop", "Chat"].map((name) => ({ name }));
  const { getByText } = await render(
    <NavigationContainer ref={navigationRef} initialState={{ index: 2, routes }}>
      <Stack.Navigator>
        {routes.map(({ name }) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const close = (name: string) => fireEvent.press(getByText(name, { includeHiddenElements: true }));
  await close("EditShop");
  expect(names()).toEqual(["Shops", "Chat"]);
  await close("Shops");
  expect(names()).toEqual(["Shops", "Chat"]);
});
