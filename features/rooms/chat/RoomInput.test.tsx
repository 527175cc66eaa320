/*
 * Checks the composer together with the real drafts and sending code, with only the room service,
 * dialogs, log and session replaced. The steps build on each other: blank text is ignored, a
 * double tap sends once, and a refused text returns to the field. The second round starts with the
 * text that the first one put back, so the order can't be changed.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { textsReady } from "core/language/i18n";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { queryClient } from "core/query/queryClient";
import type { ChatMessage } from "core/talk/ChatMessage";
import { dialog } from "core/ui/dialog";
import { messageService } from "features/chat";
import { roomService } from "../roomService";
import { RoomInput } from "./RoomInput";

// The id 7 is expected again below, in the arguments of sendMessage.
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => 7 }));
jest.mock("core/log", () => ({ log: { failure: jest.fn() } }));
jest.spyOn(dialog, "alert").mockResolvedValue();
// The user declines the offer in the dialog, so the test ends at the question.
jest.spyOn(dialog, "confirm").mockResolvedValue(false);
jest.mock("../roomService", () => ({ roomService: { sendMessage: jest.fn() } }));

const t = (key: TextKey) => getTranslation().t(key);
const field = () => screen.getByPlaceholderText(t("chat.placeholder"));
const write = (text: string) => fireEvent.changeText(field(), text);
/**
 * Finds the button by its translated label, which is why the test waits for the texts first.
 */
const send = () => fireEvent.press(screen.getByRole("button", { name: t("contacts.sendMessage") }));
/** The text changes together with the messages, a moment later. */
const expectText = (text: string) => waitFor(() => expect(field().props.value).toBe(text));
const request = { method: "POST", path: "/messages" };

/** Returns a function that lets the server reject the message. */
function prepareRefusal() {
  // Only a placeholder: the promise runs its callback at once, so the real reject is in place
  // before the function returns.
  let refuse = (_: unknown) => {};
  const answer = new Promise<ChatMessage>((_, reject) => {
    refuse = reject;
  });
  // Holds for one call only, so each round needs its own refusal, prepared before sending.
  jest.mocked(roomService.sendMessage).mockReturnValueOnce(answer);
  // Rejecting inside act lets the resulting updates finish before the next expectation.
  return (error: unknown) => act(async () => refuse(error));
}

test("puts a text that couldn't be sent back, before what was typed since", async () => {
  await textsReady();
  // An empty last page, so that loading the history needs no server.
  const page = { items: [], hasMore: false, nextBeforeId: null };
  jest.spyOn(messageService, "getRoomMessagesHistory").mockResolvedValue(page);
  await render(<RoomInput roomId="12" />, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
  await write("  ");
  await send();
  expect(roomService.sendMessage).not.toHaveBeenCalled();

  let refuse = prepareRefusal();
  await write(" Первый ");
  await send();
  // The second tap finds the draft already empty, so the list of calls below has one entry, with
  // the spaces trimmed.
  await send();
  await waitFor(() => expect(jest.mocked(roomService.sendMessage).mock.calls).toEqual([["12", 7, "Первый"]]));
  await expectText("");
  await refuse(new ApiFailure({ status: 402, body: {}, request }));
  // Nothing was typed in the meantime, so the text comes back with just the line break that would
  // separate it from newer words.
  await expectText("Первый\n");
  expect(dialog.confirm).toHaveBeenCalledWith(expect.objectContaining({ title: t("wallet.shortage.title") }));

  refuse = prepareRefusal();
  await send();
  // Typed while the first text is still on its way. After the refusal, the older text stands first
  // and the newer one on the next line.
  await write("Второй");
  await refuse(new ApiFailure({ status: 500, request }));
  await expectText("Первый\nВторой");
  expect(dialog.alert).toHaveBeenCalledWith(expect.objectContaining({ message: t("chat.sendError") }));
});
