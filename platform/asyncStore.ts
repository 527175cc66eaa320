import AsyncStorage from "@react-native-async-storage/async-storage";
import type { AsyncStore } from "./asyncStore.types";

export const asyncStore: AsyncStore = AsyncStorage;
