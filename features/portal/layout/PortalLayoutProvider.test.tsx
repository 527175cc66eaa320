/*
 * Checks that a change of the signed-in user replaces the whole portal state: what user 1 adds
 * shows up for that user, and none of it for user 2.
 */
import { act, renderHook } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { changeSession, getSession, subscribeSession } from "core/session/session";
import * as users from "core/session/UserProvider";
import { useSyncExternalStore } from "react";
import { PortalLayoutProvider, usePortalLayout } from "./PortalLayoutProvider";

test("the next user gets their own layout", async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  // Reads through `apiClient.get` fail here, so the portal has to work without their answers. The
  // failures would be logged, hence the silenced `log.failure`.
  jest.spyOn(apiClient, "get").mockRejectedValue(new Error("Offline"));
  // Reads the session store directly, so `changeSession` inside `act` renders the provider again
  // with the new id.
  jest
    .spyOn(users, "useUser")
    .mockImplementation(() => useSyncExternalStore(subscribeSession, getSession) as never);
  changeSession({ user: { ID: 1 } });
  const { result } = await renderHook(usePortalLayout, { wrapper: PortalLayoutProvider });
  expect(result.current.isLoading).toBe(false);

  await act(async () => {
    result.current.addNewPage();
    result.current.createNewFolder("Mine");
    result.current.setEditMode(true);
    expect(result.current.addWidget({ type: "clock", size: "1x1" })).toEqual({ ok: true });
    // No render happens between these calls, so the second one is refused on the basis of the
    // state that the first one left, not of the rendered one.
    expect(result.current.addWidget({ type: "clock", size: "1x1" }).ok).toBe(false);
  });
  const { layout, currentPage } = result.current;
  // The new page becomes the current one, index 1 of 2, so the folder that is created next lands
  // there.
  expect([layout.pages.length, currentPage]).toEqual([2, 1]);
  expect(layout.pages[1]?.items).toMatchObject([{ name: "Mine", color: "#3B82F6" }]);
  expect(layout.widgetCanvas.widgets).toHaveLength(1);

  await act(async () => changeSession({ user: { ID: 2 } }));
  const next = result.current;
  // The provider makes a new holder when the id differs, so the page index and the edit mode start
  // again along with the layout.
  expect([next.layout.pages.length, next.currentPage, next.isEditMode]).toEqual([1, 0, false]);
  expect(next.layout.widgetCanvas.widgets).toEqual([]);
});
