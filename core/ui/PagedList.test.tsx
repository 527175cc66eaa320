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

test("nothing is said to be empty while a later page may hold what was chosen", async () => {
  const list = (hasNextPage: boolean) => (
    <PagedList query={{ ...query, hasNextPage }} items={[]} renderItem={() => <></>} emptyText="No ads" />
  );
  await render(list(true));
  expect(screen.queryByText("No ads")).toBeNull();
  await screen.rerender(list(false));
  expect(screen.getByText("No ads")).toBeTruthy();
});
