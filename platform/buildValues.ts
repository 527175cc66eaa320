import Constants from "expo-constants";

/** A setting that was defined when the app was built. */
export function buildValue(name: string): string | undefined {
  const value: unknown = Constants.expoConfig?.extra?.[name];
  return typeof value === "string" ? value : undefined;
}
