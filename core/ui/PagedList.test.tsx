import { render, screen } from "@testing-library/react-native";
import { PagedList } from "./PagedList";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

const query = {
  isPending: false,
  isError: false,
  error: null,
  fetchStatus: "idle",
  refetch: async () => {},
} as const;

test("loads further pages while they may contain results, without showing the empty text", async () => {
  const fetchNextPage = jest.fn();
  const list = (hasNextPage: boolean) => (
    <PagedList
      query={{ ...query, hasNextPage, fetchNextPage }}
      items={[]}
      renderItem={() => <></>}
      emptyText="No ads"
    />
  );
  await render(list(true));
  expect(fetchNextPage).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("No ads")).toBeNull();
  await screen.rerender(list(false));
  expect(screen.getByText("No ads")).toBeTruthy();
});
