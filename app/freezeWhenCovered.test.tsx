import { NavigationContainer, type ParamListBase, usePreventRemove } from "@react-navigation/native";
import { act, render, screen } from "@testing-library/react-native";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { navigationRef } from "core/navigation/open";
import { Text } from "react-native";
import { createStack } from "./createStack";
import { freezeWhenCovered } from "./freezeWhenCovered";

const Stack = createStack<ParamListBase>();
const balance = createLiveValue(5);
const draw = jest.fn((amount: number) => <Text>{amount} QMX</Text>);
const isSending = createLiveValue(false);
const Wallet = () => {
  usePreventRemove(useLiveValue(isSending), () => {});
  return draw(useLiveValue(balance));
};
const Other = () => <Text>Other</Text>;

beforeEach(async () => {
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
});

const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
async function open(name: string) {
  await act(async () => navigationRef.navigate(name as "Wallet"));
  await pass();
}

test("a screen below two others isn't rendered before it is about to come back", async () => {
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

test("a screen that is sending something is rendered until that ends", async () => {
  await act(async () => isSending.set(true));
  await open("Shop");
  await open("Product");
  await act(async () => balance.set(8));
  expect(draw).toHaveBeenLastCalledWith(8);
  await act(async () => isSending.set(false));
  await pass();
  await act(async () => balance.set(9));
  expect(draw).toHaveBeenLastCalledWith(8);
});
