import message from "assets/sounds/message.mp3";

/** A short sound for whoever looks elsewhere. Browsers refuse it in a page that nobody has touched yet. */
export async function chime(): Promise<void> {
  await new Audio(message as unknown as string).play().catch(() => {});
}
