import { queryClient } from "core/query/queryClient";
import { contactService } from "./contactService";
import { introducePerson, personQuery } from "./personQuery";

test("who is known stays known when the server can't be asked again", async () => {
  jest.spyOn(contactService, "getUserById").mockResolvedValue(undefined);
  const read = (personId: number) =>
    queryClient.fetchQuery({ ...personQuery(undefined, personId), staleTime: 0 });
  introducePerson({ ID: 7, karmicName: "Вера" });
  expect(await read(7)).toMatchObject({ karmicName: "Вера" });
  expect(await read(8)).toBeNull();
  queryClient.clear();
});
