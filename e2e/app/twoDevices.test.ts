/*
 * Tests that two devices of one user can change the same record without losing either change. A
 * table of editors prepares records: each entry creates one through the API, opens its form on the
 * phone and returns the edit, the competing change and the texts to expect. A loop turns the
 * entries into tests that always run in the same order: open, edit on the phone, save on the
 * laptop, save on the phone, read the record. The last test covers the case that can't be merged,
 * where both devices change one field and the user has to choose.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { drag } from "../finger";
import { expect, type Person, t, test } from "../fixtures";

/**
 * The laptop has no browser. It is an API client, so its changes reach the server without any
 * form.
 */
type Laptop = ReturnType<typeof visit>;

interface Story {
  /** Edits the form on the phone. */
  type: (page: Page) => Promise<void>;
  /**
   * The exact accessible name of the button that saves the whole form. The test presses it after
   * the laptop's change, so `type` must not press it.
   */
  save: string;
  /** The change that the laptop saves while the phone's form is open. */
  meanwhile: [method: "PUT" | "PATCH", path: string, body: object];
  /** The API path of the record, and texts that both changes have left in it. */
  path: string;
  /**
   * Searched as plain parts of the record's JSON. Numbers are given with their key, such as
   * '"price":300', because a bare 300 could also turn up in another field.
   */
  words: string[];
}

/**
 * Takes the last visible match, because a label can occur more than once on the page. The same
 * rule in `fill` makes it reach the newest row when a row has just been added at the end of a
 * list, such as a second variant with its own SKU field.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).last().click();
const fill = (page: Page, name: string, text: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true }).last().fill(text);

/**
 * Channels, products and posts answer with `ID`, but cafes, services and trips with `id`. Reading
 * the wrong one gives undefined, which shows up only later as a broken path.
 */
async function makeChannel(laptop: Laptop): Promise<number> {
  return (await laptop.post("/channels", { title: "Вечера на крыше", isPublic: true })).body.ID;
}

async function makeCafe(laptop: Laptop): Promise<number> {
  return (await laptop.post("/cafes", { name: "Самовар", city: "Москва" })).body.id;
}

/**
 * Creates a service with one default tariff of 100. The tariff needs a second request because its
 * path contains the new service's id.
 */
async function makeService(laptop: Laptop): Promise<number> {
  const service = {
    title: "Разговор за чаем",
    description: "Час",
    channel: "zoom",
    channelLink: "https://old.example",
  };
  const { id } = (await laptop.post("/services", service)).body;
  await laptop.post(`/services/${id}/tariffs`, {
    name: "Час",
    price: 100,
    durationMinutes: 60,
    isDefault: true,
  });
  return id;
}

/** Each function creates a record and opens its editor on the phone. */
const editors: Record<string, (phone: Person, laptop: Laptop) => Promise<Story>> = {
  // Both sides change the same list: the phone adds CUP, while the laptop adds POT, raises the
  // stock of JAR from 3 to 8 and the price from 790 to 950. If either list simply replaced the
  // other, at least one of the four texts would be missing.
  async "the variants of a product"(phone, laptop) {
    await laptop.post("/shops", { name: "Медовая лавка", city: "Казань" });
    const jar = { sku: "JAR", name: "Банка", stock: 3 };
    const product = { name: "Мёд", basePrice: 790, trackStock: true, variants: [jar] };
    const { ID: productId } = (await laptop.post("/products", product)).body;
    await phone.open("EditProduct", { productId });
    return {
      // The first saving button belongs to the variant's own entry. The product is saved by the
      // button named in `save`, after the laptop's change.
      async type(page) {
        await press(page, t("market.product.addVariant"));
        await fill(page, t("market.product.sku"), "CUP");
        await press(page, t("common.save"));
      },
      save: t("market.product.saveChanges"),
      meanwhile: [
        "PUT",
        `/products/${productId}`,
        {
          ...product,
          basePrice: 950,
          variants: [
            { ...jar, stock: 8 },
            { ...jar, sku: "POT" },
          ],
        },
      ],
      path: `/products/${productId}`,
      words: ['"CUP"', '"POT"', '"stock":8', '"basePrice":950'],
    };
  },

  async "the stops of a trip"(phone, laptop) {
    // The API takes the stops as a JSON text inside the JSON body: write("Валдай") gives {
    // routePoints: '[{"name":"Валдай"}]' }.
    const write = (...names: string[]) => ({ routePoints: JSON.stringify(names.map((name) => ({ name }))) });
    const trip = { title: "К озеру", startDate: "2099-05-01", endDate: "2099-05-02", description: "Два дня" };
    const { id: yatraId } = (await laptop.post("/yatra", { ...trip, ...write("Валдай") })).body;
    await phone.open("CreateYatra", { yatraId });
    return {
      async type(page) {
        // The phone adds a stop to a list that held just Валдай when the form opened. The laptop
        // meanwhile puts one stop before it and one after it. The test checks that all four names
        // are present, not their order.
        await press(page, t("travel.form.addPoint"));
        await fill(page, t("travel.form.pointName"), "Иверский монастырь");
      },
      save: t("travel.form.save"),
      meanwhile: ["PUT", `/yatra/${yatraId}`, write("Бологое", "Валдай", "Едрово")],
      path: `/yatra/${yatraId}`,
      words: ["Бологое", "Валдай", "Едрово", "Иверский монастырь"],
    };
  },

  async "a biography and its events"(phone, laptop) {
    const channelId = await makeChannel(laptop);
    const path = `/channels/${channelId}/preacher-profile`;
    // The laptop's later change puts an event in front of this one, which moves it from place 0 to
    // place 1. Events are sent without ids, so a merge that compared them by place would mix them
    // up.
    await laptop.call("PUT", path, { bio: "Поёт", events: [{ title: "Родился" }] });
    await phone.open("ChannelPreacherBioManage", { channelId });
    return {
      async type(page) {
        await press(page, t("common.add"));
        await fill(page, t("portal.channelPreacherBioManage.placeholders.eventTitle"), "Первый киртан");
      },
      save: t("common.save"),
      meanwhile: ["PUT", path, { bio: "Поёт и учит", events: [{ title: "Учёба" }, { title: "Родился" }] }],
      path,
      words: ["Поёт и учит", "Учёба", "Родился", "Первый киртан"],
    };
  },

  // The laptop's change repeats the old text "В семь" along with the new ctaType, yet the phone's
  // "В восемь" must remain, as the laptop hasn't really changed the text. Nothing here publishes
  // the post, so the list is read with drafts included.
  async "a post"(phone, laptop) {
    const channelId = await makeChannel(laptop);
    const path = `/channels/${channelId}/posts`;
    const post = { type: "text", content: "В семь", ctaType: "none" };
    const { ID: postId } = (await laptop.post(path, post)).body;
    await phone.open("ChannelPostComposer", { channelId, postId });
    return {
      type: (page) => fill(page, t("portal.channelPostComposer.form.postText"), "В восемь"),
      save: t("portal.channelPostComposer.form.saveChangesButton"),
      meanwhile: [
        "PATCH",
        `${path}/${postId}`,
        { ...post, ctaType: "book_service", ctaPayloadJson: '{"serviceId":5}' },
      ],
      path: `${path}?includeDraft=true`,
      words: ["В восемь", "book_service"],
    };
  },

  // The laptop repeats the title and status unchanged and adds a city, while the phone adds a
  // note. The result is read from the channel's whole list, which here holds a single stop.
  async "a stop of a preacher's route"(phone, laptop) {
    const channelId = await makeChannel(laptop);
    const path = `/channels/${channelId}/roadmap`;
    const stop = { title: "Зимняя школа", status: "future" };
    const { id: pointId } = (await laptop.post(path, stop)).body;
    await phone.open("ChannelRoadmapManage", { channelId, pointId });
    return {
      type: (page) => fill(page, t("portal.channelRoadmapManage.placeholders.note"), "Возьмите пледы"),
      save: t("portal.channelRoadmapManage.saveChanges"),
      meanwhile: ["PATCH", `${path}/${pointId}`, { ...stop, city: "Казань" }],
      path,
      words: ["Возьмите пледы", "Казань"],
    };
  },

  async "a showcase of a channel"(phone, laptop) {
    const channelId = await makeChannel(laptop);
    const path = `/channels/${channelId}/showcases`;
    const showcase = { title: "Книги", kind: "products_by_category", filterJson: '{"category":"books"}' };
    const { ID } = (await laptop.post(path, showcase)).body;
    await phone.open("ChannelManage", { channelId });
    // The form is opened from the channel's screen by a button whose name contains the showcase's
    // title, so the title here must equal the one created above.
    await press(phone.page, `${t("common.edit")}: Книги`);
    return {
      // The phone changes just the title. The filter must therefore keep the laptop's new limit
      // instead of going back to the value with which the form was opened.
      type: (page) => fill(page, t("portal.channelManage.placeholders.showcaseTitle"), "Книги и чётки"),
      save: t("portal.channelManage.actions.saveShowcase"),
      meanwhile: ["PATCH", `${path}/${ID}`, { filterJson: '{"category":"books","limit":7}' }],
      path,
      words: ["Книги и чётки", '"limit":7'],
    };
  },

  // The two changes go to different places: the price belongs to a tariff, the link to the service
  // itself. Saving the form must not write the old link back. Reading the service returns both.
  async "a service and its tariffs"(phone, laptop) {
    const serviceId = await makeService(laptop);
    await phone.open("CreateService", { serviceId });
    return {
      type: (page) => fill(page, t("portal.createService.tariffs.priceLabel"), "300"),
      save: t("common.save"),
      meanwhile: ["PUT", `/services/${serviceId}`, { channelLink: "https://new.example" }],
      path: `/services/${serviceId}`,
      words: ['"price":300', "https://new.example"],
    };
  },

  // The week starts without saved hours. The laptop enables Monday and sets slots of 45 minutes,
  // while the phone enables Saturday. The expected text for Saturday relies on `enabled` being the
  // first key of a day in the answer.
  async "the week of a service"(phone, laptop) {
    const serviceId = await makeService(laptop);
    const path = `/services/${serviceId}/schedule/weekly`;
    const monday = { enabled: true, slots: [{ startTime: "06:15", endTime: "07:00" }] };
    await phone.open("ServiceSchedule", { serviceId });
    const saturday = t("portal.serviceSchedule.days.saturday");
    return {
      async type(page) {
        // The tab and the switch have the same name. The tab has to come first, since it selects
        // the day whose switch is then clicked.
        await page.getByRole("tab", { name: saturday }).click();
        await page.getByRole("switch", { name: saturday }).click();
      },
      save: t("common.save"),
      meanwhile: ["PUT", path, { slotDuration: 45, breakBetween: 0, weeklySlots: { monday } }],
      path,
      words: ['"saturday":{"enabled":true', "06:15", '"slotDuration":45'],
    };
  },

  async "the settings of a cafe"(phone, laptop) {
    const cafeId = await makeCafe(laptop);
    await phone.open("CafeSettings", { cafeId, cafeName: "Самовар" });
    return {
      // The phone number and the opening hours are separate fields of one record, and the laptop
      // sends the hours alone.
      type: (page) => fill(page, t("cafe.settings.phone"), "+7 900 000 00 00"),
      save: t("common.save"),
      meanwhile: ["PUT", `/cafes/${cafeId}`, { workingHours: "10–22" }],
      path: `/cafes/${cafeId}`,
      words: ["+7 900 000 00 00", "10–22"],
    };
  },

  async "a cafe's floor plan"(phone, laptop) {
    const cafeId = await makeCafe(laptop);
    const ids: number[] = [];
    // The tables are created one after the other, so ids[0] is surely table 1, which the laptop
    // moves. The phone drags table 2.
    for (const number of ["1", "2"]) {
      const table = { number, name: "", seats: 2, posX: 50, posY: 50 };
      ids.push((await laptop.post(`/cafes/${cafeId}/tables`, table)).body.id);
    }
    await phone.open("StaffTableEditor", { cafeId, cafeName: "Самовар" });
    return {
      async type(page) {
        const name = `2, ${t("cafe.staff.tables.seatsCount", { count: 2 })}`;
        const tile = await page.getByRole("button", { name }).boundingBox();
        // Starts 30 pixels inside the tile, so that the finger lands on the table and not on its
        // border. The drop at the left edge has to give a posX of 0.
        const from = { x: (tile?.x ?? 0) + 30, y: (tile?.y ?? 0) + 30 };
        await drag(page, from, { x: 5, y: from.y });
      },
      save: t("cafe.staff.tables.save"),
      meanwhile: ["PUT", `/cafes/${cafeId}/floor-layout`, { tables: [{ id: ids[0], posX: 71, posY: 50 }] }],
      path: `/cafes/${cafeId}/tables`,
      words: ['"posX":71', '"posX":0'],
    };
  },

  async "reminders of preachers"(phone, laptop) {
    const path = "/channels/sadhu-sanga/push-preferences";
    // The current settings are read first because the laptop sends the full set back with one
    // value changed. The phone clicks its switch once, so the expected false means that this
    // reminder starts switched on.
    const { body } = await laptop.get(path);
    await phone.open("SadhuSangaSmartPush");
    return {
      type: (page) =>
        page.getByRole("switch", { name: t("portal.sadhuSangaSmartPush.reminders.tenMinutes") }).click(),
      save: t("portal.sadhuSangaSmartPush.cta.save"),
      meanwhile: ["PUT", path, { ...body, startHour: 6 }],
      path,
      words: ['"startHour":6', '"reminder10m":false'],
    };
  },

  async "reminders of fasts"(phone, laptop) {
    const path = "/ekadashi/push-preferences";
    // As with the other reminders, the laptop sends back all settings that it has read. Here the
    // switch starts off, so one click must give '"enabled":true'. It is found in a dialog or
    // section that the calendar's button opens.
    const { body } = await laptop.get(path);
    await phone.open("EkadashiCalendar");
    await press(phone.page, t("portal.ekadashiCalendar.notificationTitle"));
    return {
      type: (page) => page.getByRole("switch", { name: t("portal.ekadashiCalendar.subscribe") }).click(),
      save: t("common.done"),
      meanwhile: ["PUT", path, { ...body, organizationId: "iskcon", quietStartHour: 20 }],
      path,
      words: ['"quietStartHour":20', '"enabled":true'],
    };
  },
};

for (const [name, open] of Object.entries(editors))
  test(`a change saved on another device while the form is open is kept: ${name}`, async ({
    person,
    server,
  }) => {
    const phone = await person({ karmicName: "Анна", role: "devotee" });
    // A second session of the same user, opened directly on the server. The laptop thus has the
    // same rights to the record as the phone.
    const laptop = visit(server, server.core.sessions.open(phone.user.ID, "laptop").accessToken);
    const { type, save, meanwhile, path, words } = await open(phone, laptop);
    // The form must be loaded and edited before the laptop saves. Otherwise the phone would start
    // from the new record, and there would be nothing to merge.
    await type(phone.page);
    // Checked at once, because a refused change would later look like one that the phone has
    // overwritten.
    expect((await laptop.call(...meanwhile)).status).toBe(200);
    await press(phone.page, save);
    // Pressing the button doesn't wait for the saving, so the record is read again until nothing
    // is missing. Returning the missing words, not a boolean, names them in the failure message.
    await expect
      .poll(async () => {
        // Fields such as filterJson hold JSON as text, whose quotes are escaped here as
        // \"limit\":7. Without the backslashes, the same kind of expected text fits nested and
        // ordinary fields.
        const text = JSON.stringify((await laptop.get(path)).body).replaceAll("\\", "");
        return words.filter((word) => !text.includes(word));
      }, "texts missing in the record")
      .toEqual([]);
  });

// Both devices replace the opening hours, so neither value can be kept silently. The phone must
// show the laptop's value and leave it on the server until the user decides.
test("conflicting changes of the same field ask which one to keep", async ({ person, server }) => {
  const phone = await person({ karmicName: "Анна" });
  const laptop = visit(server, server.core.sessions.open(phone.user.ID, "laptop").accessToken);
  const cafeId = await makeCafe(laptop);
  const { page } = phone;
  const readHours = async () => (await laptop.get(`/cafes/${cafeId}`)).body.workingHours;
  await phone.open("CafeSettings", { cafeId, cafeName: "Самовар" });
  await fill(page, t("cafe.settings.hours"), "9–21");
  await laptop.call("PUT", `/cafes/${cafeId}`, { workingHours: "10–22" });
  await press(page, t("common.save"));
  await expect(page.getByText("10–22")).toBeVisible();
  expect(await readHours()).toBe("10–22");
  // Choosing one's own value completes the interrupted saving, without a second press on the save
  // button.
  await press(page, t("app.changedTwice.own"));
  await expect(page.getByText(t("cafe.settings.saveSuccess"))).toBeVisible();
  expect(await readHours()).toBe("9–21");
});
