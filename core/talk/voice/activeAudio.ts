interface Controller {
  /** Ends it and goes back to the beginning. */
  stop: () => void;
}

let active: Controller | undefined;

/** Only one voice is heard at a time: whoever begins to play stops the other. */
export function claimActiveAudioController(controller: Controller): void {
  const last = active;
  active = controller;
  if (last !== controller) last?.stop();
}

export function releaseActiveAudioController(controller: Controller): void {
  if (active === controller) active = undefined;
}
