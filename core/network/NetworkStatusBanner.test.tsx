/*
 * Renders the banner against a mocked network status and checks what the user can see. The draw
 * helper sets what the mocked hook returns and builds the element, so the same helper serves both
 * the first render and later status changes. No provider or real network state takes part.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { NetworkStatusBanner } from "./NetworkStatusBanner";
import { useNetworkStatus } from "./NetworkStatusProvider";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));
jest.mock("./NetworkStatusProvider");

/**
 * The mock is set before the element is rendered, so each render or rerender reads the status
 * passed here. The VPN hint accompanies only "unstable".
 */
const draw = (status: string, currentRouteName = "Portal") => {
  jest.mocked(useNetworkStatus).mockReturnValue({ status, showVpnHint: status === "unstable" } as never);
  return <NetworkStatusBanner currentRouteName={currentRouteName} />;
};

test("the banner expands when pressed, and collapses when the status changes", async () => {
  await textsReady();
  const { t } = getTranslation();
  const { rerender } = await render(draw("unstable"));
  expect(screen.queryByText(t("networkBanner.vpnHint"))).toBeNull();
  await fireEvent.press(screen.getByRole("button"));
  expect(screen.getByText(t("networkBanner.vpnHint"))).toBeTruthy();
  expect(screen.getByText(t("networkBanner.hide"))).toBeTruthy();

  // The new status is a new key in the banner, which remounts the notice and so drops its expanded
  // state.
  await rerender(draw("reconnecting"));
  expect(screen.queryByText(t("networkBanner.reconnecting.body"))).toBeNull();

  // Offline shows its text without a press and has nothing to toggle.
  await rerender(draw("offline"));
  expect(screen.getByText(t("networkBanner.offline.body"))).toBeTruthy();
  expect(screen.queryByRole("button")).toBeNull();
});

test.each([
  ["healthy", "Portal"],
  ["offline", "CallScreen"],
])("no banner for %s on %s", async (status, route) => {
  // No children are passed, so a hidden banner leaves an empty tree.
  await render(draw(status, route));
  expect(screen.toJSON()).toBeNull();
});
