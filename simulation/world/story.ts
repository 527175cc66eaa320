import english from "i18n/en";
import { textsIn } from "../../e2e/texts";
import { startDay } from "./clock";
import { Phone } from "./phone";
import { seededRandom } from "./random";
import { closeServer, emptyServer, findContractFaults, makePerson, openServer, server } from "./server";

/** The simulated phones are in English. */
export const t = textsIn("en", english);

let phones: Phone[] = [];
let told: string[] = [];

beforeAll(async () => {
  await openServer();
  server.core.pushes.service.send = (token, push, { canWait = true } = {}) => {
    const phone = phones.find(({ name }) => name === token.split(",")[0]);
    if (phone) setTimeout(() => phone.receive(push, canWait, token), phone.pushDelay);
  };
});
afterAll(closeServer);

/** Adds a line to the report of the running story. */
export const say = (what: string) => void told.push(`${new Date().toISOString().slice(11, 19)}  ${what}`);

/** Runs `act` with an empty server, at nine in the morning, and returns its result or error with the report. */
export async function play<Result>(seed: number, act: () => Promise<Result>) {
  told = [];
  Math.random = seededRandom(seed);
  startDay(seed);
  await emptyServer();
  server.core.pushes.clear();
  const outcome: { result?: Result; error?: Error } = await act().then(
    (result) => ({ result }),
    (error) => ({ error }),
  );
  const [broken] = phones.flatMap(({ crashes }) => crashes);
  const strange = findContractFaults();
  if (broken) outcome.error = new Error(`A screen crashed: ${Object(broken).stack}`);
  else if (strange.length > 0) outcome.error ??= new Error(`The app violates the contract: ${strange}`);
  const story = told.join("\n");
  for (const phone of phones) phone.close();
  phones = [];
  return { ...outcome, story };
}

type Act = () => Promise<void>;
async function runStory(act: Act) {
  const { error, story } = await play(0, act);
  if (!error) return;
  error.message = `${story}\n\n${error.message}`;
  throw error;
}

/** A test on simulated phones. If it fails, its report lists every step. */
export const story = Object.assign((title: string, act: Act) => test(title, () => runStory(act)), {
  /** For a known bug: passes for as long as an expectation fails. `npm run simulate` shows the bug itself. */
  failing: (title: string, act: Act) =>
    test(title, async () => {
      if (process.env.SIMULATE) return runStory(act);
      const error = await runStory(act).then(
        () => new Error("This bug is fixed: replace story.failing by story."),
        (error) => error,
      );
      const isFault = "matcherResult" in error;
      if (!isFault) throw error;
    }),
});

export type Person = Awaited<ReturnType<typeof person>>;

/** Creates an account. Each call of `phone` creates a device on which this person is signed in. */
export async function person(name: string, more?: Parameters<typeof makePerson>[1]) {
  const { user } = await makePerson(name, more);
  return {
    name,
    id: user.ID,
    email: user.email ?? "",
    phone(of = `${name}'s phone`, os?: Phone["os"]): Phone {
      const phone = new Phone(of, phones.length + 1, say, os);
      phones.push(phone.signIn({ user, ...server.core.sessions.open(user.ID, of) }));
      phone.start();
      return phone;
    },
  };
}

export function befriend({ id: one }: Person, { id: other }: Person) {
  server.core.db.insert("friendships", { user: one, friend: other });
  server.core.db.insert("friendships", { user: other, friend: one });
}

export const minute = 60_000;
export const hour = 60 * minute;
export { advance, until } from "./clock";
