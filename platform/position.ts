/*
 * Asks for the location permission and reads the position through expo-location, which is loaded
 * on first use. A recent cached position is preferred to a new search, and a search is limited by
 * a timeout.
 */
import { Platform } from "react-native";
import type { GetPosition, RequestPositionPermission } from "./position.types";

const loadKit = () => import("expo-location");

export const requestPositionPermission: RequestPositionPermission = async (explain) => {
  const { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } = await loadKit();
  const { granted, status, canAskAgain } = await getForegroundPermissionsAsync();
  if (granted) return true;
  // Android allows another request after a refusal, but expects an explanation first.
  const needsReason = Platform.OS === "android" && status === "denied" && canAskAgain;
  // If the user declines after the explanation, the system's prompt isn't shown and the permission
  // counts as refused.
  if (needsReason && !(await explain())) return false;
  return (await requestForegroundPermissionsAsync()).granted;
};

export const getPosition: GetPosition = async ({ timeout, maximumAge }) => {
  const { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } = await loadKit();
  // Null if there is no position, or only one older than `maximumAge`.
  const known = await getLastKnownPositionAsync({ maxAge: maximumAge });
  if (known) return known.coords;
  // Indoors expo-location may search for minutes.
  const late = new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error("Location request timed out")), timeout);
  });
  // Whichever settles first decides. When the position wins, the timer still fires, but its
  // rejection no longer has any effect.
  return (await Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.High }), late])).coords;
};
