import { days } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, person, story, t } from "../world/story";
import { forms } from "./day";

/** Anna with her phone. Her laptop calls the server directly. */
async function anna() {
  const { id, phone } = await person("Anna");
  const make = async (path: string, record: object): Promise<number> => {
    const { body } = await callAs(id, "POST", path, record);
    return body.ID ?? body.id;
  };
  const read = async (path: string) => (await callAs(id, "GET", path)).body;
  /** Saves only the given fields, as other people and the laptop do. */
  const put = (path: string, changes: object) => callAs(id, "PUT", path, changes);
  const own = phone();
  await advance(3000);
  return { phone: own, make, read, put };
}

async function save(phone: Phone, button = t("common.save")) {
  await phone.press(button);
  await advance(8000);
}

const closeAlerts = async (phone: Phone) => {
  while (phone.shows(t("common.ok"))) await phone.press(t("common.ok"));
};

story("usual: phone and laptop save different fields, one after the other", async () => {
  const { phone, make, read, put } = await anna();
  const cafeId = await make("/cafes", { name: "Samovar", city: "Moscow" });
  await phone.open("CafeSettings", { cafeId, cafeName: "Samovar" });
  await advance(2000);
  await put(`/cafes/${cafeId}`, { address: "Lenina 5" });
  await phone.write(t("cafe.settings.phone"), "222");
  await save(phone);
  expect(await read(`/cafes/${cafeId}`)).toMatchObject({ phone: "222", address: "Lenina 5" });
});

async function openProduct() {
  const own = await anna();
  await own.make("/shops", { name: "Honey", city: "Moscow" });
  const jar = { name: "Lime honey", basePrice: 100, stock: 10, trackStock: true };
  const productId = await own.make("/products", jar);
  await own.phone.open("EditProduct", { productId });
  await advance(2000);
  const sell = (jars: number) =>
    server.core.db.run("UPDATE products SET stock = stock - ? WHERE id = ?", jars, productId);
  return { ...own, sell, page: `/products/${productId}`, jar };
}

story("upload: a photo is uploaded slowly; meanwhile the laptop saves, and jars are sold", async () => {
  const { phone, read, put, page, jar, sell } = await openProduct();
  phone.choose("jar.gif");
  await phone.press(t("app.photo.add"));
  await advance(1000);
  phone.holdAnswers(/upload/, 20_000);
  await phone.press(t("market.product.saveChanges"));
  await advance(3000);
  await put(page, { ...jar, basePrice: 250 });
  sell(4);
  await advance(30_000);
  expect(await read(page)).toMatchObject({ basePrice: 250, stock: 6 });
});

story("stock: she adds 5 to the stock; the response is lost; jars are sold", async () => {
  const { phone, read, page, sell } = await openProduct();
  await phone.write(t("market.product.stockQty"), "15");
  sell(2);
  const stop = phone.loseAnswers(/PUT .*\/products/);
  await save(phone, t("market.product.saveChanges"));
  stop();
  sell(1);
  await closeAlerts(phone);
  await save(phone, t("market.product.saveChanges"));
  await phone.tap(t("app.changedTwice.theirs"));
  await advance(8000);
  expect((await read(page)).stock).toBe(12);
});

story('question: while "Changed elsewhere too" is open, the laptop saves more', async () => {
  const { phone, make, read, put } = await anna();
  const cafeId = await make("/cafes", { name: "Samovar", city: "Moscow" });
  await phone.open("CafeSettings", { cafeId, cafeName: "Samovar" });
  await advance(2000);
  await put(`/cafes/${cafeId}`, { phone: "111" });
  await phone.write(t("cafe.settings.phone"), "222");
  await save(phone);
  await put(`/cafes/${cafeId}`, { address: "Lenina 5" });
  await phone.press(t("app.changedTwice.own"));
  await advance(8000);
  expect(await read(`/cafes/${cafeId}`)).toMatchObject({ phone: "222", address: "Lenina 5" });
});

const writeStops = (...names: string[]) => ({ routePoints: JSON.stringify(names.map((name) => ({ name }))) });

async function openTrip() {
  const own = await anna();
  const dates = { startDate: "2027-05-01", endDate: "2027-05-02" };
  const trip = { title: "To the lake", ...dates, description: "Two days", ...writeStops("Valdai") };
  const yatraId = await own.make("/yatra", trip);
  await own.phone.open("YatraDetail", { yatraId });
  await advance(2000);
  await own.phone.open("CreateYatra", { yatraId });
  await advance(2000);
  return { ...own, page: `/yatra/${yatraId}`, trip };
}

story("stops: a new stop is saved, but the response is lost; the laptop adds another", async () => {
  const { phone, read, put, page } = await openTrip();
  await phone.press(t("travel.form.addPoint"));
  await phone.write(t("travel.form.pointName"), "Delhi");
  const stop = phone.loseAnswers(/PUT .*\/yatra/);
  await save(phone, t("travel.form.save"));
  stop();
  await closeAlerts(phone);
  await put(page, writeStops("Valdai", "Delhi", "Agra"));
  await save(phone, t("travel.form.save"));
  const stops = JSON.parse((await read(page)).routePoints).map(({ name }: { name: string }) => name);
  expect(stops.sort()).toEqual(["Agra", "Delhi", "Valdai"]);
});

story("copy: the request before the save fails once, and the device has an old copy", async () => {
  const { phone, read, put, page } = await openTrip();
  await put(page, { description: "The new programme" });
  await phone.write(t("travel.form.title"), "To the sea");
  const stop = phone.loseAnswers(/GET .*\/yatra/);
  await phone.press(t("travel.form.save"));
  await advance(500);
  stop();
  await advance(20_000);
  expect((await read(page)).description).toBe("The new programme");
});

story("links: a new link in the profile is saved, but the response is lost; she saves again", async () => {
  const { phone, read } = await anna();
  await phone.open("EditDatingProfile", { userId: phone.userId });
  await advance(2000);
  await phone.press(t("dating.addSocialLink"));
  await phone.write(t("dating.socialLinkPlaceholder"), "https://vk.example/anna");
  const stop = phone.loseAnswers(/PUT .*profile/);
  await save(phone);
  stop();
  await closeAlerts(phone);
  await save(phone);
  expect((await read(`/dating/profile/${phone.userId}`)).datingSocialLinks).toHaveLength(1);
});

/** A service with a tariff, open on the phone. */
async function openService() {
  const own = await anna();
  const service = { title: "Lesson", description: "An hour", channel: "video", accessType: "paid" };
  const serviceId = await own.make("/services", service);
  const tariff = { name: "One", price: 100, durationMinutes: 60, sessionsCount: 1, isDefault: true };
  await own.make(`/services/${serviceId}/tariffs`, tariff);
  await own.phone.open("CreateService", { serviceId });
  await advance(2000);
  return { phone: own.phone, read: () => own.read(`/services/${serviceId}`) };
}

/** She changes its description and adds a tariff. */
async function changeService() {
  const { phone, read: readService } = await openService();
  await phone.write(t("portal.createService.fields.description"), "First words");
  await phone.press(t("common.add"));
  await phone.write(t("portal.createService.placeholders.tariffName"), "Family");
  const read = async () => {
    const { description, tariffs } = await readService();
    return [description, ...tariffs.map(({ name }: { name: string }) => name)];
  };
  return { phone, read };
}

story("tariff: a new tariff is saved, but the response is lost; she saves again", async () => {
  const { phone, read } = await changeService();
  const stop = phone.loseAnswers(/POST .*tariffs/);
  await save(phone);
  stop();
  await closeAlerts(phone);
  await save(phone);
  expect(await read()).toEqual(["First words", "One", "Family"]);
});

story("half: only the texts of a service are saved; she adds some and saves again", async () => {
  const { phone, read } = await changeService();
  const stop = phone.loseAnswers(/PUT .*services/);
  await save(phone);
  stop();
  await closeAlerts(phone);
  await phone.write(t("portal.createService.fields.description"), "First words and more");
  await save(phone);
  expect(await read()).toEqual(["First words and more", "One", "Family"]);
});

story("price: a service is made free, but the response is lost; she makes it paid again", async () => {
  const { phone, read } = await openService();
  const choose = async (access: "free" | "paid") => {
    await phone.tap(t("portal.createService.fields.accessType"));
    await phone.press(t(`portal.createService.accessTypes.${access}`));
  };
  await choose("free");
  const stops = [phone.loseAnswers(/PUT .*tariffs/)];
  await phone.press(t("common.save"));
  await advance(300);
  stops.push(phone.loseAnswers(/GET .*services/));
  await advance(8000);
  await closeAlerts(phone);
  await choose("paid");
  for (const stop of stops) stop();
  await save(phone);
  expect(await read()).toMatchObject({ accessType: "paid", tariffs: [{ price: 100 }] });
});

story('role: the profile is saved on a device that doesn\'t know its "yatra"', async () => {
  const { phone } = await anna();
  const { accounts } = server.core;
  accounts.update(phone.userId, { city: "Moscow", yatra: "Navadvipa 2025" });
  await phone.open("EditProfile");
  await advance(2000);
  await phone.write(t("dating.bio"), "A few words");
  await save(phone);
  expect(accounts.get(phone.userId)).toMatchObject({ bio: "A few words", yatra: "Navadvipa 2025" });
});

story("community: it is changed on the laptop; then the phone saves a text", async () => {
  const known = { city: "Moscow", yatra: "Navadvipa", timezone: "Europe/Moscow" };
  const { id, phone } = await person("Anna", known);
  const own = phone();
  await advance(3000);
  const changes = { yatra: "Mayapur", timezone: "Asia/Kolkata" };
  await callAs(id, "PUT", "/update-profile", changes);
  await own.open("EditProfile");
  await advance(2000);
  await own.write(t("dating.bio"), "A few words");
  await save(own);
  expect(server.core.accounts.get(id)).toMatchObject({ bio: "A few words", ...changes });
});

story(
  "creations: a new stay is saved, but the response is lost; she corrects a letter and saves again",
  async () => {
    const { phone } = await anna();
    await phone.open("CreateShelter");
    await advance(2000);
    for (const [field, text] of [
      [t("travel.stayForm.title"), "House by the lake"],
      [t("travel.stayForm.city"), "Valdai"],
      [t("travel.stayForm.price"), "900"],
      [t("travel.stayForm.contact"), "+7 900 000 00 14"],
    ] as const)
      await phone.write(field, text);
    const stop = phone.loseAnswers(/POST .*\/shelter/);
    await save(phone, t("travel.stayForm.create"));
    stop();
    await closeAlerts(phone);
    await phone.write(t("travel.stayForm.title"), "House by the lakes");
    await save(phone, t("travel.stayForm.create"));
    await phone.press(t("common.cancel")); // it asks whether to send it again
    expect(server.core.db.all("SELECT id FROM stays")).toHaveLength(1);
  },
);

days(forms, [1, 9]);
