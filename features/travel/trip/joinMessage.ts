/** Sent with every request to join. The app shows it to the organiser in their own language. */
export const joinMessage = "I would like to join!";
