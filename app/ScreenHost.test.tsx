import { NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { bottomBar } from "core/frame/bottomBar";
import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { declareRoutes, navigationRef, open } from "core/navigation/open";
import { createContext, useContext, useState } from "react";
import { StyleSheet, Text, TextInput } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { provideContexts } from "./members/memberContexts";
import { ScreenStack } from "./ScreenStack";

jest.mock("./routes", () => ({
  get routes() {
    return mockRoutes;
  },
  isOpenTo: (route: object, isLoggedIn: boolean) => isLoggedIn || route !== mockRoutes.Members,
}));
jest.mock("./members/LazyMemberProviders", () => ({ hasMemberProviders: () => true }));
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({ isLoggedIn: true }) }));
jest.mock("core/ui/Screen", () => ({ Screen: ({ children }: { children: unknown }) => children }));

let isBroken = true;
let sendCode: (code: { default: () => React.ReactNode }) => void;
const loadSlow = jest.fn(() => new Promise((resolve) => (sendCode = resolve)));

const Home = () => <Text>Home</Text>;
const Fragile = () => {
  if (isBroken) throw new Error("Unexpected error");
  return <Text>Fragile</Text>;
};
const Wallet = createContext("closed");
const Form = () => {
  const [typed, setTyped] = useState("");
  return <TextInput aria-label={`wallet ${useContext(Wallet)}`} value={typed} onChangeText={setTyped} />;
};
const mockRoutes = {
  Portal: { screen: { default: Home } },
  Members: { screen: { default: Form } },
  Everybody: { screen: { default: Form } },
  Complaint: { screen: { default: Form }, subject: ["about", "number"] },
  Fragile: { screen: { default: Fragile } },
  Slow: { screen: loadSlow },
  Call: { screen: { default: Home }, presentation: "fullScreen" },
};

async function start() {
  await textsReady();
  declareRoutes(mockRoutes as never);
  bottomBar.set(50);
  await render(
    <SafeAreaInsetsContext value={{ top: 47, bottom: 0, left: 0, right: 0 }}>
      <NavigationContainer ref={navigationRef}>
        <ScreenStack />
      </NavigationContainer>
    </SafeAreaInsetsContext>,
  );
  return getTranslation().t;
}

const go = (name: string, params?: object) => act(async () => open(name as "Chat", params as never));
const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test("a form keeps its input, also while the same form is open above it for another record", async () => {
  await start();
  const field = () => screen.getByLabelText("wallet closed");
  await go("Complaint", { about: "user", number: 7 });
  await fireEvent.changeText(field(), "Rude");
  await go("Complaint", { about: "photo", number: 7 });
  expect(field().props.value).toBe("");
  await go("Complaint", { about: "user", number: "7", name: "Boris" }); // notifications send ids as strings
  expect(field().props.value).toBe("Rude");
  expect(names()).toEqual(["Portal", "Complaint"]);
});

test("a screen above a modal one is a modal, too: iOS would show any other behind it", async () => {
  await start();
  await go("Call");
  await go("Everybody");
  const kinds = screen.container.queryAll(({ props }) => props.stackPresentation);
  expect(kinds.map(({ props }) => props.stackPresentation)).toEqual(["push", "fullScreenModal", "modal"]);
  // Such a card begins below the status bar, and covers the tab bar.
  const spaces = screen.container.queryAll(
    ({ props }) => StyleSheet.flatten(props.style)?.paddingTop !== undefined,
  );
  expect(spaces.map(({ props }) => StyleSheet.flatten(props.style))).toMatchObject([
    { paddingTop: 47, paddingBottom: 50 },
    { paddingTop: 47, paddingBottom: 0 },
    { paddingTop: 0, paddingBottom: 0 },
  ]);
});

test("a render error stays within its screen, which offers to retry and to go back", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const t = await start();
  await go("Fragile");
  expect(screen.getByText(t("app.broken.title"))).toBeTruthy();
  isBroken = false;
  await fireEvent.press(screen.getByRole("button", { name: t("common.retry") }));
  expect(screen.getByText("Fragile")).toBeTruthy();

  await act(async () => navigationRef.goBack());
  isBroken = true;
  await go("Fragile");
  await fireEvent.press(screen.getByRole("button", { name: t("common.back") }));
  expect(names()).toEqual(["Portal"]);
});

test("a slow screen opens once, after a short delay, with a loading indicator", async () => {
  const t = await start();
  jest.useFakeTimers();
  await go("Slow");
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(names()).toEqual(["Portal"]);
  await go("Slow"); // pressed again
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(screen.getByLabelText(t("common.loading"))).toBeTruthy();
  await act(async () => sendCode({ default: () => <Text>At last</Text> }));
  expect(screen.getByText("At last")).toBeTruthy();
  expect(names()).toEqual(["Portal", "Slow"]);
});

test("members' screens get the shared contexts; typed text survives their changes and a sign-in", async () => {
  const t = await start();
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/wallet/), text);
  await go("Everybody");
  await type("Half a letter");
  await act(() => provideContexts([[Wallet, "5 QMX"]]));
  expect(screen.getByLabelText("wallet closed").props.value).toBe("Half a letter");

  await act(() => provideContexts());
  await act(async () => navigationRef.goBack());
  await go("Members");
  expect(screen.getByLabelText(t("common.loading"))).toBeTruthy();
  await act(() => provideContexts([[Wallet, "5 QMX"]]));
  await type("To Anna");
  await act(() => provideContexts([[Wallet, "7 QMX"]]));
  expect(screen.getByLabelText("wallet 7 QMX").props.value).toBe("To Anna");
});
