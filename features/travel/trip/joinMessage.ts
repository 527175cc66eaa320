/** Default message of a request to join. The organiser's app recognises it and shows a translation instead. */
export const joinMessage = "I would like to join!";
