import type { AuthProvider } from "core/session/user";

/** Somebody as Google, VK or Telegram knows them. */
export interface Stranger {
  provider: AuthProvider;
  /** Their id there. */
  id: string;
  firstName: string;
  lastName: string;
  /** Telegram tells none. */
  email?: string;
}

const people = [
  { id: "olga", firstName: "Ольга", lastName: "Лебедева" },
  { id: "thomas", firstName: "Thomas", lastName: "Reed" },
  { id: "meera", firstName: "मीरा", lastName: "जोशी" },
];

/** Made-up people, with an account at each of the three. */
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
