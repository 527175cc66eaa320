import { NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { dialog, openDialogs } from "core/ui/dialog";
import { navigationRef } from "./open";
import { useUnsavedChanges } from "./useUnsavedChanges";

const Stack = createNativeStackNavigator<ParamListBase>();
const form = createLiveValue<"typed" | "being sent" | "saved" | "ordered">();

function Form() {
  const state = useLiveValue(form);
  useUnsavedChanges(
    state === "typed" || state === "being sent",
    state === "being sent" || state === "ordered",
  );
  return null;
}

const goBack = () => act(() => navigationRef.goBack());
const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test("leaving the screen is blocked while a form is being sent, and confirmed while it has unsaved changes", async () => {
  form.set("being sent");
  await render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ index: 1, routes: [{ name: "Portal" }, { name: "Post" }] }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Portal">{() => null}</Stack.Screen>
        <Stack.Screen name="Post" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await goBack();
  expect(openDialogs.get().at(0)).toMatchObject({ kind: "alert", title: "Still being sent" });

  await act(() => form.set("typed")); // the request failed
  await goBack();
  expect(openDialogs.get().at(0)).toMatchObject({ kind: "confirm", title: "Leave without saving?" });

  await act(() => form.set("saved"));
  expect(openDialogs.get().at(0)).toBeUndefined();

  await act(() => form.set("ordered")); // a form without text fields
  await goBack();
  expect(openDialogs.get().at(0)).toMatchObject({ kind: "alert", title: "Still being sent" });
  await act(() => void dialog.alert({ title: "Booked" }));
  expect(openDialogs.get()).toMatchObject([{ title: "Booked" }]);
  await act(() => openDialogs.get().at(0)?.answer(undefined));

  await act(() => form.set("saved"));
  expect(names()).toEqual(["Portal", "Post"]);
  await goBack();
  expect(names()).toEqual(["Portal"]);
});
