/** What the app sends with every wish to come along. Whoever organises the trip reads it in their own language. */
export const joinMessage = "I would like to join!";
