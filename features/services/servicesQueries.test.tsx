/*
 * Guards the services feed against showing one tradition's list after a switch to another. The
 * real hook runs under the app's own query client and user provider, with just the HTTP call
 * replaced, so the session change has to travel through the provider into the query key and on to
 * the request.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { queryClient } from "core/query/queryClient";
import { changeSession } from "core/session/session";
import { UserProvider } from "core/session/UserProvider";
import { useServicesFeedQuery } from "./servicesQueries";

// The query client is a shared module instance, so its cached pages outlive the rendered hook
// unless cleared.
afterAll(() => queryClient.clear());

test("switching to another tradition in god mode shows its services, not the previous one's", async () => {
  // Both traditions get a service with id 1, so the title, built from the requested `math`, is
  // what tells the lists apart. Other paths get an empty object.
  jest.spyOn(apiClient, "get").mockImplementation(async (path, { query = {} } = {}) => {
    const services = [{ id: 1, title: `of ${query.math}` }];
    return { data: path === "/services" ? { services } : {}, status: 200, headers: {} } as never;
  });
  const { result } = await renderHook(() => useServicesFeedQuery({ category: "all", search: "" }), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>
        <UserProvider>{children}</UserProvider>
      </QueryClientProvider>
    ),
  });
  // The hook stays mounted through both rounds. In the second, "of a" is already cached, and the
  // expectation holds once the list is exactly "of b".
  for (const activeMathId of ["a", "b"]) {
    await act(async () => changeSession({ user: { ID: 1, godModeEnabled: true }, activeMathId }));
    await waitFor(() =>
      expect(result.current?.data?.map(({ title }) => title)).toEqual([`of ${activeMathId}`]),
    );
  }
});
