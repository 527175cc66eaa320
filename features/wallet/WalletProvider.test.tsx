/*
 * Tests how the wallet's provider loads, keeps and reloads a balance, with the session and the
 * wallet's requests replaced by mocks. Each test sets the answers of `getBalance`, signs a user in
 * and renders a hook or a header inside `wrapper`. The cache and the spies are shared by all
 * tests, so the hooks around them reset both. Balances stored on the device aren't cleared there,
 * and the tests sign in with different ids.
 */
import { focusManager, notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, render, renderHook, screen, waitFor } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { queryClient } from "core/query/queryClient";
import { DEV_OFFLINE_ACCESS_TOKEN, saveAuthTokens } from "core/session/tokens";
import { useUser, useUserId } from "core/session/UserProvider";
import type { User } from "core/session/user";
import type { PropsWithChildren } from "react";
import { View } from "react-native";
import { BalancePill } from "./BalancePill";
import { useWalletActivity } from "./useWalletActivity";
import { useWallet, WalletProvider } from "./WalletProvider";
import { walletService } from "./walletService";

jest.mock("core/session/UserProvider");

// Notifies observers of the cache within the step that changed it.
notifyManager.setScheduler(queueMicrotask);

/**
 * One spy serves all tests. Its call count tells whether requests were joined or left out.
 */
const getBalance = jest.spyOn(walletService, "getWalletBalance");
const has = (balance: number, bonusBalance = 0) => ({
  balance,
  bonusBalance,
  frozenBalance: 0,
  frozenBonusBalance: 0,
  pendingBalance: 0,
});

/**
 * Only changes what the mocked `useUser` returns. A tree that is already rendered notices it at
 * the next `rerender`.
 */
const signIn = (user?: User) => jest.mocked(useUser).mockReturnValue({ user } as ReturnType<typeof useUser>);
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <WalletProvider>{children}</WalletProvider>
  </QueryClientProvider>
);

// `mockReset` also removes queued one-time answers, which would otherwise leak into the next test.
// The token must not be the developer's offline one, because `readBalance` would then return null
// without a request.
beforeEach(async () => {
  getBalance.mockReset();
  await saveAuthTokens({ accessToken: "real" });
});
afterEach(() => queryClient.clear());

test("keeps a late response with its own user", async () => {
  // The executor of a promise runs at once, so `answer` is already the real `resolve` when the
  // hook sends its request.
  let answer = (_: ReturnType<typeof has>) => {};
  getBalance.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  getBalance.mockResolvedValue(has(5));
  signIn({ ID: 1 });
  const { result, rerender } = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(getBalance).toHaveBeenCalledTimes(1));

  signIn({ ID: 2 });
  await rerender({});
  // The late 1000 belongs to the key of user 1. User 2 reads another key and must still see 5.
  await act(async () => answer(has(1000)));
  await waitFor(() => expect(result.current.totalBalance).toBe(5));

  // Without a user the query is skipped, and no balance of an earlier user may remain visible.
  signIn(undefined);
  await rerender({});
  expect(result.current).toMatchObject({ wallet: undefined, totalBalance: undefined });
});

test("shows the last known balance until the first response, or a dash", async () => {
  jest.spyOn(console, "warn").mockReturnValue();
  getBalance.mockResolvedValueOnce(has(1500));
  signIn({ ID: 5 });
  const earlier = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(earlier.result.current.totalBalance).toBe(1500));
  await earlier.unmount();
  queryClient.clear(); // as after a restart

  // The cache is empty and the request is refused, so the 1500 can only come from the value stored
  // on the device.
  getBalance.mockRejectedValue(new ApiFailure({ status: 403, request: { method: "GET", path: "/wallet" } }));
  const { result, rerender } = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, totalBalance: 1500 }));
  // Nothing was ever stored for this user, so the refusal leaves the balance unknown. It is shown
  // as a dash and not as 0.
  signIn({ ID: 6 });
  await rerender({});
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, formattedTotalBalance: "—" }));
});

test("reloads the balance with every new user record, and keeps the last one after a failure", async () => {
  jest.spyOn(console, "warn").mockReturnValue();
  getBalance.mockResolvedValue(has(1500, 250.5));
  signIn({ ID: 3 });
  const { result, rerender } = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(result.current.totalBalance).toBe(1750.5));
  // The total is 1500 + 250.5. The formatter may separate thousands with a special space, so any
  // whitespace is made a plain space before the comparison.
  expect(result.current.formattedTotalBalance.replace(/\s/g, " ")).toBe("1 750,5 QMX");

  getBalance.mockResolvedValue(has(1400));
  // The id stays the same, so the query key does too. The reload comes from the effect that
  // depends on the user object.
  signIn({ ID: 3, city: "Moscow" });
  await rerender({});
  await waitFor(() => expect(result.current.totalBalance).toBe(1400));

  const request = { method: "GET", path: "/wallet" };
  getBalance.mockRejectedValue(new ApiFailure({ status: 500, request }));
  // The refresh must resolve although its request fails, since callers don't catch anything.
  await act(() => result.current.refreshWallet());
  expect(result.current).toMatchObject({
    totalBalance: 1400,
    error: expect.stringContaining("500"),
    loading: false,
  });
});

test("shows a payment from another device when the app returns to the foreground", async () => {
  getBalance.mockResolvedValueOnce(has(100)).mockResolvedValue(has(40));
  signIn({ ID: 7 });
  const { result } = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(result.current.totalBalance).toBe(100));
  // Leaving first makes the return a change of focus, which is what prompts the reload.
  focusManager.setFocused(false);
  await act(async () => focusManager.setFocused(true));
  await waitFor(() => expect(result.current.totalBalance).toBe(40));
});

test("a header shows a refund that arrived before its screen was opened", async () => {
  getBalance.mockResolvedValue(has(20));
  signIn({ ID: 8 });
  // The provider loads 20 while no header is on the screen. The count of requests then restarts,
  // so that only those caused by the pills are counted.
  const { rerender } = await render(<View />, { wrapper });
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  getBalance.mockReset().mockResolvedValue(has(40));
  await rerender(
    <View>
      <BalancePill />
      <BalancePill />
    </View>,
  );
  await waitFor(() => expect(screen.getAllByText("40")).toHaveLength(2));
  // Each pill asks for a refresh when it appears, and the second one joins the request of the
  // first.
  expect(getBalance).toHaveBeenCalledTimes(1);
});

test("only the developer's offline session has no wallet, whatever the user's id", async () => {
  getBalance.mockResolvedValue(has(7));
  signIn({ ID: 999_999 });
  const { result, unmount } = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(result.current.regularBalance).toBe(7));
  await unmount();

  queryClient.clear();
  getBalance.mockClear();
  // The id is the same as before, so only the token can make the difference.
  await saveAuthTokens({ accessToken: DEV_OFFLINE_ACCESS_TOKEN });
  const offline = await renderHook(useWallet, { wrapper });
  await waitFor(() => expect(offline.result.current.loading).toBe(false));
  expect(getBalance).not.toHaveBeenCalled();
  // A 7 was loaded for this user before. The null from `readBalance` counts as an answer, so the
  // provider doesn't fall back to that stored balance.
  expect(offline.result.current.wallet).toBeUndefined();
});

test("reloads the balance when the history has a newer transaction, but only once if they never agree", async () => {
  const gift = { id: "1", type: "bonus", amount: 100, bonusAmount: 100, description: "", createdAt: "" };
  const transactions = [{ ...gift, balanceAfter: 107 }];
  let answer = (_: typeof transactions) => {};
  // The first history stays pending until `answer` is called, so the balance of 7 is known before
  // the history arrives.
  jest
    .spyOn(walletService, "getTransactions")
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    .mockResolvedValue(transactions);
  const sums = { totalEarned: 0, totalSpent: 0, thisMonthIn: 0, thisMonthOut: 0 };
  jest.spyOn(walletService, "getWalletStats").mockResolvedValue(sums);
  getBalance.mockResolvedValue(has(7));
  signIn({ ID: 4 });
  jest.mocked(useUserId).mockReturnValue(4);
  const { result } = await renderHook(() => [useWallet(), useWalletActivity()] as const, { wrapper });
  await waitFor(() => expect(result.current[0].totalBalance).toBe(7));

  getBalance.mockClear();
  await act(async () => answer(transactions));
  await waitFor(() => expect(getBalance).toHaveBeenCalled());
  // The balance stays at 7 while the newest transaction says 107, so they never agree. The pause
  // gives a repeated reload time to show up in the count.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getBalance).toHaveBeenCalledTimes(1);
});
