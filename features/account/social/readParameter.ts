/** Returns a parameter from the query of an address or, as some sign-in pages send it, from its fragment. */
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
