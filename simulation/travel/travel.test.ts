import { days } from "../world/days";
import { callAs } from "../world/server";
import { advance, hour, minute, person, story, t } from "../world/story";
import { stay, travel } from "./day";

story("clockPutRight: a stay is offered after a phone's clock was set back by two hours", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  phone.clockAhead = 2 * hour;
  await advance(3000);
  await phone.open("TravelHome");
  await advance(3000);
  await phone.press(t("travel.home.stays"));
  await advance(3000);
  phone.clockAhead = 0;
  await callAs(boris.id, "POST", "/shelter", stay);
  await phone.open("Portal");
  await advance(5 * minute);
  await phone.open("TravelHome");
  await advance(3000);
  await phone.press(t("travel.home.stays"));
  await advance(3000);
  expect(phone.text).toContain(stay.title);
});

days(travel, [1]);
