import { readFromEither, writeToBoth } from "./bothStores";

// Earlier versions stored personal data without a user id. It belongs to the user who was signed in when this version
// first started.

const key = "first_account";

export async function rememberFirstAccount(userId = 0): Promise<void> {
  if (!(await readFromEither(key))) await writeToBoth({ [key]: String(userId) });
}

export async function isFirstAccount(userId: number): Promise<boolean> {
  return (await readFromEither(key)) === String(userId);
}
