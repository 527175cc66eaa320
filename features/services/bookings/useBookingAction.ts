import { useState } from "react";
import { useServicesAction, type Words } from "../useServicesAction";

/** Moves a booking on, once: until the list shows it too, nobody can do it again. */
export function useBookingAction(move: () => Promise<unknown>, words: Words) {
  const [isDone, setDone] = useState(false);
  const action = useServicesAction(move, words, () => setDone(true));
  return { ...action, isRunning: action.isRunning || isDone };
}
