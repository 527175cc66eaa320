import { run as runDev } from "./dev";

/** Runs a development build on an emulator or a connected phone, with the server and the bundler. */
export const run = (args: string[]) => runDev(args, ["run:android"]);
