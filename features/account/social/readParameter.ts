/** What an address brings under a name, in its query or, as some sign-in pages write it, in its fragment. */
export function readParameter(address: string, name: string): string {
  const [page = "", ...fragment] = address.split("#");
  const [, ...query] = page.split("?");
  const pairs = [query.join("?"), fragment.join("#")].flatMap((part) => part.split("&"));
  for (const pair of pairs) {
    const [key = "", ...value] = pair.split("=");
    if (decode(key).toLowerCase() === name) return decode(value.join("="));
  }
  return "";
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text.replaceAll("+", " "));
  } catch {
    return text;
  }
}
