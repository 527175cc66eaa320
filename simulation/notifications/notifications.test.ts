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

story("latePush: a message and a friend request are over before their notifications arrive", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  await advance(3000);
  phone.setConnection("offline");
  await advance(2 * minute); // the server notices
  const message = { recipientId: anna.id, type: "text", content: "secret" };
  const { body } = await callAs(boris.id, "POST", "/messages", message);
  const request = await callAs(boris.id, "POST", "/friends/request", { receiverId: anna.id });
  await advance(5000);
  await callAs(boris.id, "DELETE", `/messages/${body.ID}`);
  await callAs(boris.id, "POST", "/friends/request/cancel", { requestId: request.body.id });
  phone.setConnection("online");
  await advance(5 * minute);
  expect(phone.find(({ props }) => /unread/.test(props["aria-label"]))).toBeUndefined();
  await phone.press(t("notifications.title"));
  await advance(1000);
  expect(phone.text).not.toContain("secret");
});

story("twoPushes: a second message is sent while the list of conversations loads", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  phone.socketDelay = 10 * minute;
  await advance(minute);
  phone.holdAnswers(/conversations/, 3000);
  for (const content of ["first", "second"]) {
    await callAs(boris.id, "POST", "/messages", { recipientId: anna.id, type: "text", content });
    await advance(1000);
  }
  await advance(minute);
  expect(phone.buttons).toContain(`${t("portal.folderLabels.communication")}, 2`);
  await phone.press(t("notifications.title"));
  await advance(1000);
  expect(phone.text).toContain("second");
});

story("slowName: a stranger's message is deleted while the phone loads the name", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  await advance(minute);
  phone.holdAnswers(/users/, 3000);
  const message = { recipientId: anna.id, type: "text", content: "secret" };
  const { body } = await callAs(boris.id, "POST", "/messages", message);
  await advance(1000);
  await callAs(boris.id, "DELETE", `/messages/${body.ID}`);
  await advance(minute);
  await phone.press(t("notifications.title"));
  await advance(1000);
  expect(phone.text).not.toContain("secret");
});

days(notifications, [1]);
