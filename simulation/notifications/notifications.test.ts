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

days(notifications, [1]);
