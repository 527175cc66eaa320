/*
 * Plays through the feedback card as a user would, from the rating to the donation, and checks the
 * requests that result. Only the HTTP client, the user and the logging are replaced, so both
 * steps, the service and the submit code run together. Each test starts with a new card and a new
 * query client for the same call, which began a minute before the tests.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { CallFeedbackCard } from "./CallFeedbackCard";

// These replace the modules before the card is loaded. The user id is fixed.
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => 17 }));
jest.mock("core/api/apiClient", () => ({ apiClient: { post: jest.fn() } }));

const post = jest.mocked(apiClient.post);
const onClose = jest.fn();
const minuteAgo = Date.now() - 60_000;

beforeAll(async () => {
  await textsReady();
  await changeLanguage("en");
});
beforeEach(() => {
  // Clears the recorded calls, so that `toHaveBeenCalled` and the call indexes refer to the
  // current test.
  jest.clearAllMocks();
  jest.spyOn(log, "failure").mockReturnValue();
  return render(
    <QueryClientProvider client={new QueryClient()}>
      <CallFeedbackCard
        call={{ sessionId: " call-1 ", peerUserId: 7, direction: "outgoing", connectedAt: minuteAgo }}
        onClose={onClose}
      />
    </QueryClientProvider>,
  );
});

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
const rate = (stars: number) => fireEvent.press(screen.getByRole("radio", { name: `${stars} out of 5` }));

// "Audio issues" is pressed twice and so must be missing from the reasons, which keep the order of
// the taps. The blanks around the session id and the blank comment must not reach the server.
test("sends the rating with its reasons, then asks for a donation", async () => {
  await press("Latency");
  await press("Audio issues");
  await press("Echo or noise");
  await press("Audio issues");
  await type("Comment (optional)", "  ");
  // No star is chosen yet, so the button has to be disabled and nothing may be sent.
  await press("Next");
  expect(post).not.toHaveBeenCalled();

  await rate(4);
  await press("Next");
  const body = { callSessionId: "call-1", peerUserId: 7, direction: "outgoing", rating: 4 };
  expect(post.mock.calls[0]?.[0]).toBe("/calls/feedback");
  expect(post.mock.calls[0]?.[1]).toMatchObject({
    ...body,
    reasons: ["latency", "echo"],
    comment: undefined,
    durationSec: expect.any(Number),
    startedAt: new Date(minuteAgo).toISOString(),
  });
  expect(screen.getByText("Support Selvara")).toBeTruthy();
});

test("goes on after a failed rating, and retries a failed donation", async () => {
  // Holds for all requests until it is replaced below, so both the rating and the first donation
  // fail.
  post.mockRejectedValue(new Error("offline"));
  await rate(5);
  await press("Next");
  expect(await screen.findByText("Could not send the rating. You can continue.")).toBeTruthy();

  // Neither text is a whole number, and neither may be read as its leading digits. The preset
  // pressed at the end of each round is dropped again by the next typing.
  for (const unclear of ["0 or so", "12,50"]) {
    await type("Custom QMX amount", unclear);
    await press("Support");
    expect(screen.getByText("Enter a valid amount.")).toBeTruthy();
    await press("50");
  }
  // The preset of 50 is still selected from the loop, so a request for 7 proves that typing
  // overrides it.
  await type("Custom QMX amount", "7");
  await press("Support");
  const gift = (amount: number) => [
    "/calls/support-transfer",
    { callSessionId: "call-1", amount },
    expect.anything(),
  ];
  expect(post.mock.lastCall).toEqual(gift(7));
  expect(await screen.findByText("Transfer failed. You can skip this step.")).toBeTruthy();
  expect(onClose).not.toHaveBeenCalled();

  // The spy counts from here on, after the donation of 7. The donation of 50 must ask for exactly
  // one confirmation, and its success closes the card.
  const ask = jest.spyOn(dialog, "confirm").mockResolvedValue(true);
  post.mockResolvedValue({ data: {}, status: 200, headers: {} });
  await press("50");
  await press("Support");
  expect(post.mock.lastCall).toEqual(gift(50));
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(ask).toHaveBeenCalledTimes(1);
});
