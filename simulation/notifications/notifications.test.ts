import { days } from "../world/days";
import { callAs } from "../world/server";
import { advance, minute, person, story, t } from "../world/story";
import { notifications } from "./day";

story("oldNumbers: the support answers while her phone is in the background", async () => {
  const anna = await person("Anna");
  const phone = anna.phone();
  await advance(minute);
  phone.toBackground();
  await callAs(anna.id, "POST", "/support/tickets", { subject: "Help", message: "Please" });
  await advance(2 * minute);
  phone.toForeground();
  await advance(minute);
  expect(phone.buttons).toContain(`${t("portal.folderLabels.profile")}, 1`);
});

story.failing("latePush: a message is deleted before its notification reaches her phone", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  await advance(3000);
  phone.setConnection("offline");
  await advance(2 * minute); // the server notices
  const message = { recipientId: anna.id, type: "text", content: "secret" };
  const { body } = await callAs(boris.id, "POST", "/messages", message);
  await advance(5000);
  await callAs(boris.id, "DELETE", `/messages/${body.ID}`);
  phone.setConnection("online");
  await advance(5 * minute);
  await phone.press(t("notifications.title"));
  await advance(1000);
  expect(phone.text).not.toContain("secret");
});

days(notifications, [1]);
