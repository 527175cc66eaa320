import message from "assets/sounds/message.mp3";

/** Plays a short notification sound. Browsers block it before the first interaction with the page. */
export async function chime(): Promise<void> {
  await new Audio(message as unknown as string).play().catch(() => {});
}
