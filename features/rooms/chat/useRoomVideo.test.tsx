/*
 * Checks that the user is in the call of one room at most. Two hooks are mounted together, like
 * two room screens on top of each other, and opening the second must close the first. Socket and
 * session are mocked, so only the query client is needed around the hooks.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { queryClient } from "core/query/queryClient";
import type { PropsWithChildren } from "react";
import { roomCallService } from "../video/roomCallService";
import { useRoomVideo } from "./useRoomVideo";

// The listener's remover must be a function, as the hook returns it from an effect.
jest.mock("core/realtime", () => ({ useWebSocket: () => ({ addListener: () => () => {} }) }));
jest.mock("core/session/UserProvider", () => ({ useUserId: () => 1 }));

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test("joining the call of a room leaves that of the room below it", async () => {
  jest.spyOn(roomCallService, "getRoomSfuConfig").mockResolvedValue({ enabled: true } as never);
  // Without autoStartCall both calls stay closed until open is called.
  const below = await renderHook(() => useRoomVideo({ roomId: 1 }), { wrapper });
  const above = await renderHook(() => useRoomVideo({ roomId: 2 }), { wrapper });
  const areOpen = () => [below, above].map(({ result }) => result.current.isOpen);
  await act(async () => below.result.current.open());
  expect(areOpen()).toEqual([true, false]);
  await act(async () => above.result.current.open());
  expect(areOpen()).toEqual([false, true]);
  queryClient.clear();
});
