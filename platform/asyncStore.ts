import AsyncStorage from "@react-native-async-storage/async-storage";
import type { AsyncStore } from "./asyncStore.types";

export const asyncStore: AsyncStore = AsyncStorage;

/** The fast store is another one, and each makes up for the loss of the other. */
export const isSameStore = false;
