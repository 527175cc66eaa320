import { days } from "../world/days";
import { server } from "../world/server";
import { advance, minute, person, story, t } from "../world/story";
import { dating } from "./day";

story("sentBelow: a post is sent while two other screens lie above its form", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  await advance(3000);
  await phone.open("EditDatingProfile", { userId: anna.id });
  await advance(3000);
  await phone.write(t("dating.postPlaceholder"), "I sing in the mornings");
  phone.holdAnswers(/POST .*dating\/posts/, 8000);
  await phone.press(t("dating.addPost"));
  await advance(1000);
  await phone.open("Chat", { userId: boris.id });
  await advance(2000);
  await phone.open("ContactProfile", { userId: boris.id });
  await advance(minute);
  expect(server.core.db.all("SELECT body FROM union_posts")).toHaveLength(1);
  await phone.open("Portal");
  await advance(1000);
  expect(phone.text).not.toContain(t("app.sending.title"));
});

days(dating, [1]);
