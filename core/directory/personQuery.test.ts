/*
 * Checks the order in which `personQuery` falls back when the server has no such user: first the
 * cached entry, then null.
 */
import { queryClient } from "core/query/queryClient";
import { contactService } from "./contactService";
import { introducePerson, personQuery } from "./personQuery";

test("a cached user stays when the server no longer returns them", async () => {
  jest.spyOn(contactService, "getUserById").mockResolvedValue(undefined);
  const read = (personId: number) =>
    queryClient.fetchQuery({ ...personQuery(undefined, personId), staleTime: 0 });
  // Nobody is signed in, so the entry's key starts with undefined, as in `read`.
  introducePerson({ ID: 7, karmicName: "Вера" });
  expect(await read(7)).toMatchObject({ karmicName: "Вера" });
  expect(await read(8)).toBeNull();
  queryClient.clear();
});
