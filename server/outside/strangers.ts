import type { AuthProvider } from "core/session/user";

/** An account at Google, VK or Telegram. */
export interface Stranger {
  provider: AuthProvider;
  /** The id at the provider. */
  id: string;
  firstName: string;
  lastName: string;
  /** Missing for Telegram. */
  email?: string;
}

const people = [
  { id: "olga", firstName: "Ольга", lastName: "Лебедева" },
  { id: "thomas", firstName: "Thomas", lastName: "Reed" },
  { id: "meera", firstName: "मीरा", lastName: "जोशी" },
];

/** Fictional people, each with an account at every provider. */
export function strangersAt(provider: AuthProvider): Stranger[] {
  return people.map((person) => ({
    provider,
    ...person,
    email: provider === "telegram" ? undefined : `${person.id}@${provider}.example`,
  }));
}

export function findStranger(provider: AuthProvider, id: string): Stranger | undefined {
  return strangersAt(provider).find((stranger) => stranger.id === id);
}
