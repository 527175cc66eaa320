const email = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
const handle = /^@[a-z\d_]{4,32}$/i;

/** Whether the desk can answer there: by e-mail or in the messenger. */
export const isContact = (contact: string): boolean => email.test(contact) || handle.test(contact);
