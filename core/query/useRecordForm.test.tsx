import { NavigationContainer, type ParamListBase } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { onlineManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { addressOf, type Picture } from "core/files/pictures";
import { log } from "core/log";
import { goBack, navigationRef } from "core/navigation/open";
import { openDialogs } from "core/ui/dialog";
import type { PropsWithChildren } from "react";
import { queryClient } from "./queryClient";
import { useRecordForm } from "./useRecordForm";

interface Shop {
  name: string;
  city: string;
}

const Stack = createNativeStackNavigator<ParamListBase>();

/** Forms stand on screens, with others beneath. */
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: [{ name: "Shops" }, { name: "EditShop" }] }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Shops">{() => null}</Stack.Screen>
        <Stack.Screen name="EditShop">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </QueryClientProvider>
);

const queryKey = [1, "shop"];
const read = jest.fn();
const save = jest.fn().mockResolvedValue(undefined);

const trim = ({ name, city }: Shop) => ({ name: name.trim(), city: city.trim() });

const openForm = (onSaved?: () => void, isNew = false) =>
  renderHook(
    () =>
      useRecordForm({
        queryKey,
        queryFn: read,
        fill: (shop: Shop) => shop,
        write: trim,
        save,
        isNew,
        onSaved,
      }),
    { wrapper },
  );

beforeAll(() => queryClient.setDefaultOptions({ queries: { retry: false } }));
afterEach(() => {
  queryClient.clear();
  jest.clearAllMocks();
});

const openShop = async (...options: Parameters<typeof openForm>) => {
  const { result } = await openForm(...options);
  await waitFor(() => expect(result.current.values).toBeDefined());
  return result;
};

test("a form for something new opens without a line", async () => {
  onlineManager.setOnline(false);
  const queryFn = async () => ({ name: "", city: "" });
  const fill = (shop: Shop) => shop;
  const open = (isNew: boolean) =>
    renderHook(() => useRecordForm({ queryKey: ["new", isNew], queryFn, isNew, fill, write: trim, save }), {
      wrapper,
    });
  const [{ result }, stored] = [await open(true), await open(false)];
  await waitFor(() => expect(result.current.values).toEqual({ name: "", city: "" }));
  expect(stored.result.current.values).toBeUndefined();
  onlineManager.setOnline(true);
});

test("what was typed stays, and all else follows the record", async () => {
  queryClient.setQueryData(queryKey, { name: "Old", city: "Pune" });
  read.mockResolvedValue({ name: "Lotus ", city: "Pune" });
  const { result } = await openForm();
  await waitFor(() => expect(result.current.values).toEqual({ name: "Lotus ", city: "Pune" }));

  await act(async () => result.current.change({ name: "Lotus and tea" }));
  await act(async () => void queryClient.setQueryData(queryKey, { name: "Elsewhere", city: "Agra" }));
  await waitFor(() => expect(result.current.values).toEqual({ name: "Lotus and tea", city: "Agra" }));
  read.mockResolvedValue({ name: "Lotus ", city: "Agra" });
  await act(() => result.current.save.run());
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Lotus and tea" });
});

test("what others have saved since the form was opened is neither undone nor hidden", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Lotus and tea" }));
  read.mockResolvedValue({ name: "Lotus", city: "Agra" });
  await act(() => result.current.save.run());
  const whole = { name: "Lotus and tea", city: "Agra" };
  expect(save).toHaveBeenCalledWith(whole, { name: whole.name }, { name: "Lotus", city: "Agra" });
  expect(result.current.values).toEqual(whole);
});

test("nothing is saved while the record can't be read anew, and the words stay", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Lotus and tea" }));
  jest.spyOn(log, "failure").mockReturnValueOnce();
  read.mockRejectedValueOnce(new Error("offline"));
  await act(() => result.current.save.run());
  await act(async () => openDialogs.get().at(0)?.answer(undefined));
  expect(save).not.toHaveBeenCalled();
  expect(result.current.values?.name).toBe("Lotus and tea");
});

test("the form stays open with its words when the record is closed meanwhile", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const shop = await openShop();
  await act(async () => shop.current.change({ name: "Lotus and tea" }));
  jest.spyOn(log, "failure").mockReturnValue();
  read.mockRejectedValue(new ApiFailure({ status: 404, request: { method: "GET", path: "/shops/1" } }));
  await act(async () => void queryClient.refetchQueries({ queryKey }));
  await waitFor(() => expect(shop.current.query.isError).toBe(true));
  expect(shop.current.query.data).toEqual({ name: "Lotus", city: "Pune" });
  expect(shop.current.values).toEqual({ name: "Lotus and tea", city: "Pune" });
});

test.each([
  ["own", { name: "Mine" }],
  ["theirs", undefined],
  [undefined, undefined],
])("when both changed the same words it asks, and %s stays", async (answer, sent) => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Mine" }));
  read.mockResolvedValue({ name: "Theirs", city: "Pune" });
  let saving = Promise.resolve();
  await act(async () => {
    saving = result.current.save.run();
  });
  expect(openDialogs.get().at(0)?.message).toContain("Theirs");
  await act(async () => {
    openDialogs.get().at(0)?.answer(answer);
    await saving;
  });
  expect(save.mock.lastCall?.[1]).toEqual(sent);
  expect(result.current.values?.name).toBe(answer === "theirs" ? "Theirs" : "Mine");
});

test("what others save while the question stands is no more undone than what they save while a photo goes up", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const upload = jest.fn(async () => {
    read.mockResolvedValue({ name: "Theirs", city: "Pune" });
    return "/uploads/7.jpg";
  });
  const form = {
    queryKey,
    queryFn: read,
    fill: (shop: Shop) => ({ ...shop, logo: "" as Picture }),
    pictures: { logo: upload },
    write: ({ logo, ...shop }: Shop & { logo: Picture }) => ({ ...shop, logoUrl: addressOf(logo) }),
    save,
  };
  const { result } = await renderHook(() => useRecordForm(form), { wrapper });
  await waitFor(() => expect(result.current.values).toBeDefined());
  const logo = { uri: "file:///lotus.jpg", name: "lotus.jpg", type: "image/jpeg", size: 9 };
  await act(async () => result.current.change({ name: "Mine", logo }));
  let saving = Promise.resolve();
  await act(async () => {
    saving = result.current.save.run();
  });
  expect(openDialogs.get().at(0)?.message).toContain("Theirs");
  read.mockResolvedValue({ name: "Theirs", city: "Agra" });
  await act(async () => {
    openDialogs.get().at(0)?.answer("own");
    await saving;
  });
  expect(upload).toHaveBeenCalledTimes(1);
  expect(save.mock.lastCall?.[0]).toEqual({ name: "Mine", city: "Agra", logoUrl: "/uploads/7.jpg" });
});

test("a photo that can't be uploaded is left out, and the next one isn't taken for somebody else's change", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const photo = { uri: "file:///lotus.jpg", name: "lotus.jpg", type: "image/jpeg", size: 9 };
  const upload = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValue("/uploads/8.jpg");
  const form = {
    queryKey,
    queryFn: read,
    fill: (shop: Shop) => ({ ...shop, logo: "/uploads/7.jpg" as Picture }),
    pictures: { logo: upload },
    write: ({ logo, ...shop }: Shop & { logo: Picture }) => ({ ...shop, logoUrl: addressOf(logo) }),
    save,
  };
  const { result } = await renderHook(() => useRecordForm(form), { wrapper });
  await waitFor(() => expect(result.current.values).toBeDefined());
  await act(async () => result.current.change({ name: "Mine", logo: photo }));
  save.mockImplementationOnce(async () => {
    read.mockResolvedValue({ name: "Mine", city: "Pune" });
    result.current.change({ logo: { ...photo } });
  });
  await act(() => result.current.save.run());
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Mine" });
  await act(() => result.current.save.run());
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(save.mock.lastCall?.[1]).toEqual({ logoUrl: "/uploads/8.jpg" });
});

test("what was sent is forgotten, and the form waits for what was typed meanwhile", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const onSaved = jest.fn();
  const result = await openShop(onSaved);
  await act(async () => result.current.change({ name: "Lotus and", city: "Agra" }));
  save.mockImplementationOnce(async () => {
    read.mockResolvedValue({ name: "Lotus and", city: "Agra" });
    result.current.change({ name: "Lotus and tea" });
  });
  await act(() => result.current.save.run());
  expect(result.current.isUnsaved).toBe(true);
  expect(onSaved).not.toHaveBeenCalled();

  read.mockResolvedValue({ name: "Lotus and", city: "Delhi" });
  await act(() => result.current.save.run());
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Lotus and tea" });
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(onSaved).toHaveBeenCalledTimes(1);
});

test("something new isn't made twice for what was typed meanwhile, but the person hears of it", async () => {
  read.mockResolvedValue({ name: "", city: "" });
  const onSaved = jest.fn();
  const result = await openShop(onSaved, true);
  await act(async () => result.current.change({ name: "Lotus" }));
  save.mockImplementationOnce(async () => result.current.change({ name: "Lotus and tea" }));
  let saving = Promise.resolve();
  await act(async () => {
    saving = result.current.save.run();
  });
  expect(openDialogs.get().at(0)?.title).toBe("Saved without your last words");
  await act(async () => {
    openDialogs.get().at(0)?.answer(undefined);
    await saving;
  });
  expect(onSaved).toHaveBeenCalledTimes(1);
});

test("what had arrived though the answer was lost is nobody else's change", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Lotus and " }));
  jest.spyOn(log, "failure").mockReturnValueOnce();
  save.mockImplementationOnce(async () => {
    read.mockResolvedValue({ name: "Lotus and", city: "Agra" });
    throw new Error("The answer got lost");
  });
  await act(() => result.current.save.run());
  await act(async () => openDialogs.get().at(0)?.answer(undefined));
  await act(async () => result.current.change({ name: "Lotus and tea" }));
  await act(() => result.current.save.run());
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Lotus and tea" });
});

test("nothing can be saved over a record that wasn't read, and the reading can be tried again", async () => {
  const lotus = { name: "Lotus", city: "Pune" };
  queryClient.setQueryData(queryKey, { ...lotus, name: "Old" });
  read.mockRejectedValueOnce(new Error("broken")).mockResolvedValueOnce(lotus);
  const { result } = await openForm();
  await waitFor(() => expect(result.current.query.isError).toBe(true));
  await act(() => result.current.save.run());
  expect(save).not.toHaveBeenCalled();

  await act(async () => void result.current.query.refetch());
  await waitFor(() => expect(result.current.values).toEqual(lotus));
});

test("whoever leaves with unsaved words is asked first, and not after a save", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const { result } = await openForm(goBack);
  await waitFor(() => expect(result.current.values).toBeDefined());
  const current = () => navigationRef.getCurrentRoute()?.name;

  await act(async () => result.current.change({ name: "Lotus and tea" }));
  await act(async () => goBack());
  await act(async () => openDialogs.get().at(0)?.answer(false));
  expect(current()).toBe("EditShop");

  // Asked while a save is on its way, the question goes with the words that it is about.
  await act(async () => goBack());
  expect(openDialogs.get().at(0)).toBeDefined();
  await act(() => result.current.save.run());
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(current()).toBe("Shops");
});
