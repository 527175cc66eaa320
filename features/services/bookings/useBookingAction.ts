import { useState } from "react";
import { useServicesAction, type Words } from "../useServicesAction";

/** Action on a booking. Its button stays busy after success, until the list shows the new status. */
export function useBookingAction(move: () => Promise<unknown>, words: Words) {
  const [isDone, setDone] = useState(false);
  const action = useServicesAction(move, words, () => setDone(true));
  return { ...action, isRunning: action.isRunning || isDone };
}
