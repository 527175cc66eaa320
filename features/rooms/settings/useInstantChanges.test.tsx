/*
 * Runs the hook against the real query cache, with a service whose answers the test gives by hand.
 * Three changes are made in a row, but the mutation scope sends them one at a time, so each
 * `settle` also lets the next one out. What is shown is the cached room with the pending changes
 * laid over it, which is why a refusal needs no undo step.
 */
import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { queryClient } from "core/query/queryClient";
import { useRead } from "core/query/useRead";
import { dialog } from "core/ui/dialog";
import { readRoom } from "../Room";
import { roomQuery } from "../roomQueries";
import { roomService } from "../roomService";
import { useInstantChanges } from "./useInstantChanges";
import { useSettingsStore } from "./useSettingsStore";

jest.mock("core/session/UserProvider", () => ({ useUserId: () => 7 }));
jest.mock("core/log", () => ({ log: { failure: jest.fn() } }));
jest.spyOn(dialog, "alert").mockResolvedValue();
jest.mock("../roomService", () => ({ roomService: { updateSettings: jest.fn() } }));

// Notifies observers within the step that changed the cache.
notifyManager.setScheduler(queueMicrotask);

const request = { method: "PUT", path: "/rooms/3/settings" };
const refusal = new ApiFailure({ status: 403, body: { message: "Только владелец" } as never, request });

test("shows a change while it is being sent, and reverts it if the server refuses", async () => {
  // Grows by one each time a change is really sent: index 1 exists only after index 0 was settled.
  const answers: { accept: () => void; refuse: () => void }[] = [];
  jest.mocked(roomService.updateSettings).mockImplementation(
    () =>
      new Promise<void>((accept, reject) => {
        answers.push({ accept, refuse: () => reject(refusal) });
      }),
  );
  // 7 is the mocked user and 3 the room given to `useSettingsStore`, so the test and the hook
  // share one cache entry.
  const { queryKey } = roomQuery(7, 3);
  queryClient.setQueryData(queryKey, readRoom({ ID: 3, imageUrl: "japa", isPublic: true } as never));
  const { result } = await renderHook(
    () => {
      // Without fetching, the entry changes only through `setQueryData`, here and in the store.
      const { data } = useRead({ ...roomQuery(7, 3), enabled: false });
      return useInstantChanges(useSettingsStore(3), data);
    },
    {
      wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
    },
  );
  const settle = (index: number, how: "accept" | "refuse") => act(async () => answers[index]?.[how]());

  await act(async () => result.current.change({ isPublic: false }));
  await act(async () => result.current.change({ imageUrl: "lotus" }));
  await act(async () => result.current.change({ imageUrl: "tulasi" }));
  // Queued changes count as pending too; "tulasi" was made after "lotus" and is laid over it.
  expect(result.current).toMatchObject({ shown: { isPublic: false, imageUrl: "tulasi" }, isRunning: true });
  await settle(0, "refuse");
  expect(dialog.alert).toHaveBeenCalledWith(expect.objectContaining({ message: "Только владелец" }));
  expect(result.current).toMatchObject({ shown: { isPublic: true, imageUrl: "tulasi" }, isRunning: true });
  await settle(1, "accept");
  await settle(2, "refuse");
  // Accepting "lotus" wrote it to the cache, so refusing "tulasi" falls back to it and not to
  // "japa".
  expect(result.current).toMatchObject({ shown: { isPublic: true, imageUrl: "lotus" }, isRunning: false });
  queryClient.clear();
});
