import { NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { act, render, screen } from "@testing-library/react-native";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { navigationRef } from "core/navigation/open";
import { Text } from "react-native";
import { createStack } from "./createStack";
import { freezeWhenCovered } from "./freezeWhenCovered";

const Stack = createStack<ParamListBase>();
const balance = createLiveValue(5);
const draw = jest.fn((amount: number) => <Text>{amount} QMX</Text>);
const Wallet = () => draw(useLiveValue(balance));
const Other = () => <Text>Other</Text>;

test("a screen below two others isn't rendered before it is about to come back", async () => {
  jest.useFakeTimers();
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenLayout={freezeWhenCovered}>
        <Stack.Screen name="Wallet" component={Wallet} />
        <Stack.Screen name="Shop" component={Other} />
        <Stack.Screen name="Product" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const open = async (name: string) => {
    await act(async () => navigationRef.navigate(name as "Wallet"));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  await open("Shop");
  await act(async () => balance.set(6));
  expect(draw).toHaveBeenLastCalledWith(6);

  await open("Product");
  draw.mockClear();
  await act(async () => balance.set(7));
  expect(draw).not.toHaveBeenCalled();
  await act(async () => navigationRef.goBack());
  expect(screen.getByText("7 QMX", { includeHiddenElements: true })).toBeTruthy();
});
