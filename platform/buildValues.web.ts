import Constants from "expo-constants";

// The server writes the settings into the page, so that one build works for any URL. Only the development server leaves
// them empty.
const page = readPageSettings();
const settings = Object.keys(page).length > 0 ? page : Constants.expoConfig?.extra;

export function buildValue(name: string): string | undefined {
  const value: unknown = settings?.[name];
  return typeof value === "string" ? value : undefined;
}

function readPageSettings(): Record<string, unknown> {
  const text = document.querySelector<HTMLMetaElement>("meta[name=settings]")?.content;
  return text ? JSON.parse(text) : {};
}
