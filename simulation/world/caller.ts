import { callAs, makePerson, server } from "./server";
import { say } from "./story";

export type Caller = Awaited<ReturnType<typeof caller>>;

/** A person who calls the server directly, for stories without a screen. */
export async function caller(name: string, balance = 1000) {
  const { ID } = (await makePerson(name, { balance })).user;
  const act = async (method: "POST" | "PUT" | "PATCH" | "DELETE", path: string, body?: object) => {
    const answer = await callAs(ID, method, path, body);
    say(`${name}: ${method} ${path} is answered by ${answer.status}`);
    return answer;
  };
  return {
    ID,
    name,
    get: (path: string) => callAs(ID, "GET", path),
    post: (path: string, body: object = {}) => act("POST", path, body),
    put: (path: string, body: object = {}) => act("PUT", path, body),
    patch: (path: string, body: object) => act("PATCH", path, body),
    remove: (path: string) => act("DELETE", path),
    get wallet() {
      return server.core.wallet.balance(ID);
    },
    /** The texts of all push notifications so far. */
    get heard() {
      const own = server.core.pushes.sent.filter(({ user }) => user === ID);
      return own.map(({ notification }) => `${notification.title}: ${notification.body}`);
    },
  };
}
