import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { queryClient } from "./queryClient";
import { useRecordForm } from "./useRecordForm";

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

const queryKey = [1, "shop"];
const read = jest.fn();
const save = jest.fn().mockResolvedValue(undefined);

const openForm = () =>
  renderHook(
    () => useRecordForm({ queryKey, queryFn: read, fill: ({ name }: { name: string }) => ({ name }), save }),
    { wrapper },
  );

beforeAll(() => queryClient.setDefaultOptions({ queries: { retry: false } }));
afterEach(() => {
  queryClient.clear();
  jest.clearAllMocks();
});

test("the form shows what the server has now, then only what is typed", async () => {
  queryClient.setQueryData(queryKey, { name: "Old" });
  read.mockResolvedValue({ name: "Lotus" });
  const { result } = await openForm();
  await waitFor(() => expect(result.current.values).toEqual({ name: "Lotus" }));

  await act(async () => result.current.change({ name: "Lotus and tea" }));
  await act(async () => void queryClient.setQueryData(queryKey, { name: "Changed elsewhere" }));
  expect(result.current.values).toEqual({ name: "Lotus and tea" });
  await act(() => result.current.save.run());
  expect(save).toHaveBeenCalledWith({ name: "Lotus and tea" });
});

test("nothing can be saved over a record that wasn't read, and the reading can be tried again", async () => {
  queryClient.setQueryData(queryKey, { name: "Old" });
  read.mockRejectedValueOnce(new Error("broken")).mockResolvedValueOnce({ name: "Lotus" });
  const { result } = await openForm();
  await waitFor(() => expect(result.current.query.isError).toBe(true));
  await act(() => result.current.save.run());
  expect(save).not.toHaveBeenCalled();

  await act(async () => void result.current.query.refetch());
  await waitFor(() => expect(result.current.values).toEqual({ name: "Lotus" }));
});
