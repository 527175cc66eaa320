import Constants from "expo-constants";

// The server writes its own settings into the page, so that one build serves any address.
const page = readPageSettings();

export function buildValue(name: string): string | undefined {
  const value = page[name] ?? Constants.expoConfig?.extra?.[name];
  return typeof value === "string" ? value : undefined;
}

function readPageSettings(): Record<string, unknown> {
  const settings = document.querySelector<HTMLMetaElement>("meta[name=settings]")?.content;
  return settings ? JSON.parse(settings) : {};
}
