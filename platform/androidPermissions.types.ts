/** Runs work that asks a person for a permission once the earlier ones have their answer. */
export type SerializeAndroidPermissionRequest = <Result>(task: () => Promise<Result>) => Promise<Result>;

/** Gives the person's answer, "granted" or another, and nothing where there was no need to ask. */
export type AskForNotifications = () => Promise<string | undefined>;
