import { buildValue } from "platform/buildValues";
import { authProviders } from "./answers";
import { readWord } from "./readWord";

const names = readWord(buildValue("SIGN_IN_WITH"))
  .toLowerCase()
  .split(/[\s,]+/);

/** Apple rejects apps that offer these without Apple's own log-in, so a build can leave them out. */
export const offeredProviders = authProviders.filter((name) => names[0] === "" || names.includes(name));
