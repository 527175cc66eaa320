/*
 * Drives a record form through loading, editing and saving inside a real navigation stack, with
 * mocks in place of the server. `read` gives the record as the server has it at that moment, and
 * `save` receives the whole record, the changed fields and the record they are based on. Most
 * tests open the form, edit it, let `read` answer with what somebody else has saved, and then run
 * the save, which reads again first. Questions to the user appear in `openDialogs`, where the
 * tests answer them.
 */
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

/** Forms need a navigation stack with another screen below. */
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

/**
 * One key serves nearly all forms here, so a test can change the cached record behind an open form
 * with `setQueryData`.
 */
const queryKey = [1, "shop"];
const read = jest.fn();
const save = jest.fn().mockResolvedValue(undefined);

/**
 * As `write` trims, a stored "Lotus " and a sent "Lotus" are the same value once both have passed
 * through it.
 */
const trim = ({ name, city }: Shop) => ({ name: name.trim(), city: city.trim() });

const openForm = (onSaved?: () => void, isNew = false) =>
  renderHook(
    () =>
      useRecordForm({
        queryKey,
        queryFn: read,
        // The form's values have the same shape as the record here; the tests with a logo use a
        // `fill` that adds a field.
        fill: (shop: Shop) => shop,
        write: trim,
        save,
        isNew,
        onSaved,
      }),
    { wrapper },
  );

// Without this, a rejected read would be repeated with delays before the query reports its error.
beforeAll(() => queryClient.setDefaultOptions({ queries: { retry: false } }));
afterEach(() => {
  queryClient.clear();
  // This forgets the recorded calls but keeps the implementations: `save` goes on resolving, and
  // `read` would repeat the last test's answer, so tests set their own before opening a form.
  jest.clearAllMocks();
});

const openShop = async (...options: Parameters<typeof openForm>) => {
  const { result } = await openForm(...options);
  // Edits need values to start from, so the form is handed out only after the first read has
  // filled it.
  await waitFor(() => expect(result.current.values).toBeDefined());
  return result;
};

test("a form for a new record opens offline", async () => {
  // The library pauses ordinary queries while offline, so a form for a stored record stays empty.
  onlineManager.setOnline(false);
  const queryFn = async () => ({ name: "", city: "" });
  const fill = (shop: Shop) => shop;
  const open = (isNew: boolean) =>
    renderHook(() => useRecordForm({ queryKey: ["new", isNew], queryFn, isNew, fill, write: trim, save }), {
      wrapper,
    });
  // Both forms have the same `queryFn` and differ only in `isNew`, which is also part of the key,
  // so that neither fills the other's cache entry.
  const [{ result }, stored] = [await open(true), await open(false)];
  await waitFor(() => expect(result.current.values).toEqual({ name: "", city: "" }));
  expect(stored.result.current.values).toBeUndefined();
  // The online state is global and would pause the reads of the following tests.
  onlineManager.setOnline(true);
});

test("edited fields keep their text, the others follow the record", async () => {
  // An older record is already cached, and the form must end up with the text of the new read, not
  // with "Old".
  queryClient.setQueryData(queryKey, { name: "Old", city: "Pune" });
  read.mockResolvedValue({ name: "Lotus ", city: "Pune" });
  const { result } = await openForm();
  await waitFor(() => expect(result.current.values).toEqual({ name: "Lotus ", city: "Pune" }));

  await act(async () => result.current.change({ name: "Lotus and tea" }));
  // Writing to the cache plays a refetch by another screen. Only the untouched city may follow it
  // to "Agra"; the name being edited keeps its text.
  await act(async () => void queryClient.setQueryData(queryKey, { name: "Elsewhere", city: "Agra" }));
  await waitFor(() => expect(result.current.values).toEqual({ name: "Lotus and tea", city: "Agra" }));
  // The name is back at the text the edit started from, so there is no conflict. The city came
  // from the record, not the user, and so is missing from the changed fields.
  read.mockResolvedValue({ name: "Lotus ", city: "Agra" });
  await act(() => result.current.save.run());
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Lotus and tea" });
});

test("other users' changes since the form was opened are kept and shown", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Lotus and tea" }));
  read.mockResolvedValue({ name: "Lotus", city: "Agra" });
  await act(() => result.current.save.run());
  const whole = { name: "Lotus and tea", city: "Agra" };
  // The other user's "Agra" is in the whole record and in the base, but not among the changes. The
  // base is the record just read again, not the one the form was opened with.
  expect(save).toHaveBeenCalledWith(whole, { name: whole.name }, { name: "Lotus", city: "Agra" });
  expect(result.current.values).toEqual(whole);
});

test("nothing is saved if the record can't be refetched, and the edits are kept", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Lotus and tea" }));
  // The failure is expected, so it is kept out of the log, for this one call.
  jest.spyOn(log, "failure").mockReturnValueOnce();
  read.mockRejectedValueOnce(new Error("offline"));
  await act(() => result.current.save.run());
  // `run()` has already ended here, as it doesn't wait for a failure's dialog. A conflict's dialog
  // does hold it up, which is why those tests keep the promise and answer before awaiting it.
  await act(async () => openDialogs.get().at(0)?.answer(undefined));
  expect(save).not.toHaveBeenCalled();
  expect(result.current.values?.name).toBe("Lotus and tea");
});

test("the form keeps its edits if the record is deleted meanwhile", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const shop = await openShop();
  await act(async () => shop.current.change({ name: "Lotus and tea" }));
  jest.spyOn(log, "failure").mockReturnValue();
  read.mockRejectedValue(new ApiFailure({ status: 404, request: { method: "GET", path: "/shops/1" } }));
  // After a failed refetch the query has an error but still its last data, and the form has to go
  // on showing values instead of replacing them with the error.
  await act(async () => void queryClient.refetchQueries({ queryKey }));
  await waitFor(() => expect(shop.current.query.isError).toBe(true));
  expect(shop.current.query.data).toEqual({ name: "Lotus", city: "Pune" });
  expect(shop.current.values).toEqual({ name: "Lotus and tea", city: "Pune" });
});

// Each row has the user's answer and the changed fields that `save` should get. `undefined` as the
// second entry is what `lastCall?.[1]` gives if `save` was never called: there is nothing to send
// after "theirs", or when the dialog is dismissed.
test.each([
  ["own", { name: "Mine" }],
  ["theirs", undefined],
  [undefined, undefined],
])("in a conflict the user is asked, and %s is kept", async (answer, sent) => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Mine" }));
  // The name was "Lotus" when the form was opened, is "Mine" in the form and now "Theirs" on the
  // server. Both sides have changed it, differently, so only the user can decide.
  read.mockResolvedValue({ name: "Theirs", city: "Pune" });
  let saving = Promise.resolve();
  await act(async () => {
    // The promise is stored, not awaited: it settles only after the dialog is answered, so
    // awaiting it here would block the test.
    saving = result.current.save.run();
  });
  expect(openDialogs.get().at(0)?.message).toContain("Theirs");
  await act(async () => {
    openDialogs.get().at(0)?.answer(answer);
    await saving;
  });
  expect(save.mock.lastCall?.[1]).toEqual(sent);
  // Dismissing the dialog isn't a choice for the other version: the form keeps "Mine", although
  // nothing was sent.
  expect(result.current.values?.name).toBe(answer === "theirs" ? "Theirs" : "Mine");
});

test("changes that other users save during an upload or the conflict dialog aren't overwritten", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const upload = jest.fn(async () => {
    // The other user saves while the upload runs. A record read only before the upload would still
    // say "Lotus", and "Theirs" would be overwritten without a question.
    read.mockResolvedValue({ name: "Theirs", city: "Pune" });
    return "/uploads/7.jpg";
  });
  const form = {
    queryKey,
    queryFn: read,
    fill: (shop: Shop) => ({ ...shop, logo: "" as Picture }),
    pictures: { logo: upload },
    // The picture is `logo` in the form but `logoUrl` in what is sent, so changed fields are named
    // after the result of `write`.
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
  // The city changes while the dialog is open, so the record must be read once more after the
  // answer. The result joins the user's "Mine" with the new "Agra".
  read.mockResolvedValue({ name: "Theirs", city: "Agra" });
  await act(async () => {
    openDialogs.get().at(0)?.answer("own");
    await saving;
  });
  // Reading and comparing again must not repeat the upload; its address is reused.
  expect(upload).toHaveBeenCalledTimes(1);
  expect(save.mock.lastCall?.[0]).toEqual({ name: "Mine", city: "Agra", logoUrl: "/uploads/7.jpg" });
});

test("a photo that can't be uploaded is left out, and the next one isn't a conflict", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const photo = { uri: "file:///lotus.jpg", name: "lotus.jpg", type: "image/jpeg", size: 9 };
  // The first upload gives no address, the second one does.
  const upload = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValue("/uploads/8.jpg");
  const form = {
    queryKey,
    queryFn: read,
    // The form starts with the stored picture's address, whatever `read` answers, so a `logoUrl`
    // among the changes can only come from a new upload.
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
    // The user picks a photo while the save is running. The copy is a new object, so it counts as
    // another edit and not as the photo that was just left out.
    result.current.change({ logo: { ...photo } });
  });
  await act(() => result.current.save.run());
  // The failed photo doesn't hold back the name, and no `logoUrl` is sent for it.
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Mine" });
  await act(() => result.current.save.run());
  expect(openDialogs.get().at(0)).toBeUndefined();
  // The name was saved by the first run and is no longer a change; the second run sends the new
  // address alone.
  expect(save.mock.lastCall?.[1]).toEqual({ logoUrl: "/uploads/8.jpg" });
});

test("the form stays open if it was edited during the save, and then saves only those edits", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const onSaved = jest.fn();
  const result = await openShop(onSaved);
  await act(async () => result.current.change({ name: "Lotus and", city: "Agra" }));
  // While the request is under way, the server stores the sent "Lotus and" and the user types on.
  // What was sent and what the form holds now differ from here on.
  save.mockImplementationOnce(async () => {
    read.mockResolvedValue({ name: "Lotus and", city: "Agra" });
    result.current.change({ name: "Lotus and tea" });
  });
  await act(() => result.current.save.run());
  expect(result.current.isUnsaved).toBe(true);
  // `onSaved` may close the form, which would lose the words typed during the save.
  expect(onSaved).not.toHaveBeenCalled();

  // The form's "Agra" is already saved and so no longer an edit. Another user's "Delhi" therefore
  // replaces it without a conflict, and only the name is sent.
  read.mockResolvedValue({ name: "Lotus and", city: "Delhi" });
  await act(() => result.current.save.run());
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Lotus and tea" });
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(onSaved).toHaveBeenCalledTimes(1);
});

test("a new record isn't created twice if it was edited during the save, but the user is told", async () => {
  read.mockResolvedValue({ name: "", city: "" });
  const onSaved = jest.fn();
  const result = await openShop(onSaved, true);
  await act(async () => result.current.change({ name: "Lotus" }));
  // A stored record could simply be saved again with the later words. Here a second run would
  // create another record, so the user gets a message instead.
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
  // The record does exist, so the form is finished despite the unsaved words.
  expect(onSaved).toHaveBeenCalledTimes(1);
});

test("a save whose response was lost isn't taken for another user's change", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  const result = await openShop();
  await act(async () => result.current.change({ name: "Lotus and " }));
  jest.spyOn(log, "failure").mockReturnValueOnce();
  save.mockImplementationOnce(async () => {
    // The server has stored the trimmed text although the request fails, and somebody else has
    // changed the city in the meantime.
    read.mockResolvedValue({ name: "Lotus and", city: "Agra" });
    throw new Error("The answer got lost");
  });
  await act(() => result.current.save.run());
  await act(async () => openDialogs.get().at(0)?.answer(undefined));
  await act(async () => result.current.change({ name: "Lotus and tea" }));
  // The server's "Lotus and" differs from both the original "Lotus" and the new text, which looks
  // like a conflict. It equals what the lost save had sent, so it is the user's own change and no
  // question is asked.
  await act(() => result.current.save.run());
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(save.mock.lastCall?.[1]).toEqual({ name: "Lotus and tea" });
});

test("changes of a count are added up, also after a save that the server has refused", async () => {
  // Fields in `counts` are saved as a difference, not as the number that was typed.
  const form = { queryKey, queryFn: read, fill: (product: { stock: string }) => product, counts: ["stock"] };
  read.mockResolvedValue({ stock: "10" });
  const { result } = await renderHook(() => useRecordForm({ ...form, write: (values) => values, save }), {
    wrapper,
  });
  await waitFor(() => expect(result.current.values).toBeDefined());
  await act(async () => result.current.change({ stock: "15" }));
  jest.spyOn(log, "failure").mockReturnValueOnce();
  const request = { method: "PUT", path: "/products/1" };
  // A refusal with status 400 means that nothing was stored, so the change still counts from the
  // original 10.
  save.mockRejectedValueOnce(new ApiFailure({ status: 400, request }));
  await act(() => result.current.save.run());
  await act(async () => openDialogs.get().at(0)?.answer(undefined));
  // The user went from 10 to 15, which is +5, while the stock fell to 8. The next save sends 8 + 5
  // = 13, as text like the field itself, and doesn't ask, although both sides changed the number.
  read.mockResolvedValue({ stock: "8" });
  await act(() => result.current.save.run());
  expect(openDialogs.get()).toEqual([]);
  expect(save.mock.lastCall?.[0]).toEqual({ stock: "13" });
});

test("nothing is saved before the record was read, and the read can be retried", async () => {
  const lotus = { name: "Lotus", city: "Pune" };
  queryClient.setQueryData(queryKey, { ...lotus, name: "Old" });
  // The first read fails and the next one succeeds. Until then there is only the cached "Old",
  // which may be outdated and is no basis for a save.
  read.mockRejectedValueOnce(new Error("broken")).mockResolvedValueOnce(lotus);
  const { result } = await openForm();
  await waitFor(() => expect(result.current.query.isError).toBe(true));
  await act(() => result.current.save.run());
  expect(save).not.toHaveBeenCalled();

  await act(async () => void result.current.query.refetch());
  await waitFor(() => expect(result.current.values).toEqual(lotus));
});

test("leaving with unsaved changes asks for confirmation, but not after a save", async () => {
  read.mockResolvedValue({ name: "Lotus", city: "Pune" });
  // `goBack` as `onSaved` makes a successful save leave the screen, by the same way that is
  // guarded while there are unsaved changes.
  const { result } = await openForm(goBack);
  await waitFor(() => expect(result.current.values).toBeDefined());
  const current = () => navigationRef.getCurrentRoute()?.name;

  await act(async () => result.current.change({ name: "Lotus and tea" }));
  await act(async () => goBack());
  // Answering `false` refuses to leave, so the form stays on top with its edits.
  await act(async () => openDialogs.get().at(0)?.answer(false));
  expect(current()).toBe("EditShop");

  // If the save finishes while the dialog is open, the dialog closes.
  await act(async () => goBack());
  expect(openDialogs.get().at(0)).toBeDefined();
  // The save ends while the question about leaving is still open. By then nothing is unsaved, so
  // `onSaved` can go back without a new question, and the old one must not stay over the list of
  // shops.
  await act(() => result.current.save.run());
  expect(openDialogs.get().at(0)).toBeUndefined();
  expect(current()).toBe("Shops");
});
