/**
 * Waits for the text if it is a promise, then copies it.
 */
export async function copyText(text: string | Promise<string>): Promise<void> {
  const { setStringAsync } = await import("expo-clipboard");
  await setStringAsync(await text);
}
