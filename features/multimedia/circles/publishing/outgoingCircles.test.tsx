/*
 * Makes the upload fail and checks that `useUnsentCircles` still offers the circle, until
 * `forgetCircle` removes it and its file. File storage and the upload are mocked, while the query
 * cache is the one the app code uses.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { renderHook, waitFor } from "@testing-library/react-native";
import { queryClient } from "core/query/queryClient";
import { personalFiles } from "platform/personalFiles";
import type { PropsWithChildren } from "react";
import { videoCirclesService } from "../videoCirclesService";
import { forgetCircle, sendCircle, useUnsentCircles } from "./outgoingCircles";

// Jest moves this above the imports, so `outgoingCircles` loads with the mock already in place.
jest.mock("platform/personalFiles");

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test("a circle that failed to upload is kept with its video, also after a restart", async () => {
  const files = {
    keep: jest.fn(async () => {}),
    find: jest.fn(async () => "kept"),
    remove: jest.fn(async () => {}),
  };
  jest.mocked(personalFiles).mockReturnValue({ ...files, removeAll: jest.fn() });
  const upload = jest
    .spyOn(videoCirclesService, "uploadAndCreateCircle")
    .mockRejectedValue(new Error("Offline"));
  const video = { uri: "picked", name: "film.mp4", type: "video/mp4", size: 9 };
  const labels = { city: "Riga", matha: "", category: "" };
  await expect(sendCircle(1, { video }, labels)).rejects.toThrow("Offline");
  // The upload must read the kept copy, not the `picked` uri of the draft.
  expect(upload.mock.lastCall?.[0].video.uri).toBe("kept");

  // Emptying the cache stands in for the restart: the hook then has to read the circle from
  // storage.
  queryClient.clear();
  const { result } = await renderHook(() => useUnsentCircles(1).waiting, { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ video, labels }));
  if (result.current) await forgetCircle(1, result.current);
  await waitFor(() => expect(result.current).toBeUndefined());
  expect(files.remove).toHaveBeenCalled();
});
