import { send, stored, twoFriends } from "../chats/talking";
import { days } from "../world/days";
import { advance, story, t } from "../world/story";
import { assistant } from "./day";

story("failedBefore: a message fails while she types a question to the assistant below it", async () => {
  const { anna, annaId, borisId } = await twoFriends();
  await anna.open("Chat", { userId: borisId });
  await advance(2000);
  anna.setConnection("dead");
  await send(anna, "hello");
  await anna.write(t("chat.placeholder"), "/What is karma?");
  await advance(20_000);
  anna.setConnection("online");
  await anna.press(t("contacts.sendMessage"));
  await advance(10_000);
  expect(stored(annaId, borisId)).toEqual([]);
  expect(anna.values).toEqual(["hello\n"]);
  expect(anna.text).toContain("What is karma?");
});

days(assistant, [1]);
