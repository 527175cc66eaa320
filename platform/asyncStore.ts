import AsyncStorage from "@react-native-async-storage/async-storage";
import type { AsyncStore } from "./asyncStore.types";

export const asyncStore: AsyncStore = AsyncStorage;

/** False if the fast store is a separate one. Then each is a backup of the other. */
export const isSameStore = false;
