const email = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
const handle = /^@[a-z\d_]{4,32}$/i;

/** Whether the text is an e-mail address or a name in the messenger, so that the support can reply. */
export const isContact = (contact: string): boolean => email.test(contact) || handle.test(contact);
