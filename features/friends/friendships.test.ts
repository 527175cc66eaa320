/*
 * Checks that news of an ended friendship outlasts an older list of friends that is still on its
 * way.
 */
import { QueryObserver } from "@tanstack/react-query";
import { contactService } from "core/directory/contactService";
import { queryClient } from "core/query/queryClient";
import { friendsQuery, noteFriendship } from "./friendships";

test("removes a friendship that ends while the friends are first loading", async () => {
  const vera = { ID: 2, karmicName: "Vera" };
  // Replaced below by the function that resolves the first read, so the test decides when the old
  // list arrives.
  let answer = (_: (typeof vera)[]) => {};
  jest
    .spyOn(contactService, "getFriends")
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    .mockResolvedValue([]);
  const friends = friendsQuery(1);
  // Subscribing starts the first read and keeps the query active, so that invalidating it can
  // reload it.
  const stop = new QueryObserver(queryClient, friends).subscribe(() => {});
  const news = noteFriendship(queryClient, 1, vera, "none");
  // The outdated list, with Vera in it, arrives after the news.
  answer([vera]);
  await news;
  await new Promise(process.nextTick);
  expect(queryClient.getQueryData(friends.queryKey)).toEqual([]);
  stop();
  queryClient.clear();
});
