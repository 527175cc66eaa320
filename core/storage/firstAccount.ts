import { readFromEither, writeToBoth } from "./bothStores";

// Earlier versions kept people's things under names without an owner.
// They belong to whoever was signed in when this version first started, and to nobody who came later.

const key = "first_account";

export async function rememberFirstAccount(userId = 0): Promise<void> {
  if (!(await readFromEither(key))) await writeToBoth({ [key]: String(userId) });
}

export async function isFirstAccount(userId: number): Promise<boolean> {
  return (await readFromEither(key)) === String(userId);
}
