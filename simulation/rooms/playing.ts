import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, person, t } from "../world/story";

/** Creates people, each with a phone. */
export async function players(...names: string[]): Promise<Phone[]> {
  const phones: Phone[] = [];
  for (const name of names) phones.push((await person(name)).phone());
  await advance(3000);
  return phones;
}

export async function joinDuel(phone: Phone) {
  await phone.open("ZevoQueue", { mode: "duel" });
  await advance(600);
  const join = t("portal.zevo.actions.join");
  await phone.tap(join); // unless the player waits already
  await advance(600);
}

export interface Match {
  status: string;
  winner?: number;
  players: { id: number }[];
  rounds: { answers: Record<number, object> }[];
}

/** Returns a player's last match, as stored on the server. */
export function matchOf(user: number): Match | undefined {
  const row = server.core.db.get<{ state: string }>(
    `SELECT state FROM zevo_match_players JOIN zevo_matches ON code = "match" WHERE user = ? ORDER BY changedAt DESC`,
    user,
  );
  return row && JSON.parse(row.state);
}

/** Chooses the first available answer and sends it. */
export async function answer(phone: Phone) {
  const isOption = (role: string) =>
    phone.find(
      ({ type, props }) => type === "Pressable" && props.accessibilityRole === role && !props.disabled,
    );
  const option = isOption("radio") ?? isOption("checkbox");
  if (!option) return;
  option.props.onPress?.({ nativeEvent: {} });
  await advance(20);
  const send = t("portal.zevo.actions.answer");
  await phone.tap(send);
}
