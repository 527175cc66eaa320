import type { BookableService, ServiceTariff } from "../../serviceRecords";
import { servicesService } from "../../servicesService";
import { saveService } from "./saveService";
import {
  createTariff,
  createValues,
  findFault,
  findTariffMistake,
  keepDefault,
  readValues,
  type ServiceValues,
  writeValues,
} from "./serviceValues";

const whole: ServiceValues = { ...createValues("Standard"), title: "Talk", description: "An hour" };
const [standard = createTariff("Standard", "500")] = whole.tariffs;

test.each<[Partial<ServiceValues>, object | undefined]>([
  [{}, undefined],
  [{ title: " ", description: "" }, { field: "title" }],
  [{ channel: "offline" }, { field: "offlineAddress" }],
  [{ channel: "zoom", channelLink: " " }, { field: "channelLink" }],
  [{ tariffs: [standard, { ...standard, name: "" }] }, { text: "enterTariffName", index: 2 }],
  [{ tariffs: [{ ...standard, price: "0" }] }, { text: "enterTariffPrice", index: 1 }],
  [{ tariffs: [{ ...standard, price: "12,50" }] }, { text: "enterTariffPrice", index: 1 }],
  [{ tariffs: [{ ...standard, price: "" }], accessType: "free" }, undefined],
  [{ tariffs: [{ ...standard, sessionsCount: "0" }] }, { text: "enterTariffSessions", index: 1 }],
])("with %j: %j", (changes, mistake) => {
  const values = { ...whole, ...changes };
  const found = findFault(values) ?? findTariffMistake(values);
  if (mistake) expect(found).toMatchObject(mistake);
  else expect(found).toBeUndefined();
});

test("reads a price with spaces, and sends 0 for a free service", () => {
  const values = { ...whole, tariffs: [{ ...standard, price: "1 500" }] };
  expect(writeValues(values).tariffs[0]?.tariff.price).toBe(1500);
  expect(writeValues({ ...values, accessType: "free" }).tariffs[0]?.tariff.price).toBe(0);
});

test("removing the default tariff makes the next one the default", () => {
  const other = createTariff("Other", "1000");
  expect(keepDefault([other])).toEqual([{ ...other, isDefault: true }]);
});

function watchServer() {
  const sent: string[] = [];
  const note = (name: string) => async (id: number) => void sent.push(`${name} ${id}`) as never;
  jest.spyOn(servicesService, "createService").mockImplementation(async ({ title }) => {
    sent.push(`create ${title}`);
    return { id: 7 } as BookableService;
  });
  jest.spyOn(servicesService, "updateService").mockImplementation(note("update"));
  jest.spyOn(servicesService, "updateTariff").mockImplementation(note("update tariff"));
  jest.spyOn(servicesService, "deleteTariff").mockImplementation(note("delete tariff"));
  jest.spyOn(servicesService, "addTariff").mockImplementation(async (_, { name }) => {
    sent.push(`add ${name}`);
    return { id: 11 } as ServiceTariff;
  });
  return sent;
}

test("reports the id of a new service before saving its tariffs", async () => {
  const sent = watchServer();
  jest.spyOn(servicesService, "addTariff").mockRejectedValueOnce(new Error("offline"));
  const onCreated = jest.fn();
  await expect(saveService(writeValues(whole), null, onCreated)).rejects.toThrow("offline");
  expect(sent).toEqual(["create Talk"]);
  expect(onCreated).toHaveBeenCalledWith(7);
});

test("updates only changed tariffs and deletes removed ones last", async () => {
  const sent = watchServer();
  const tariff = { durationMinutes: 60, sessionsCount: 1, isDefault: false, maxBonusQmxPercent: 30 };
  const stored = [1, 2, 3].map((id) => ({ ...tariff, id, name: `No. ${id}`, price: 100 }));
  const before = { ...whole, id: 5, coverImageUrl: "", formats: ["group"], tariffs: stored } as never;
  const values = readValues(before, [standard]);
  const [first, second] = values.tariffs as [typeof standard, typeof standard];
  const tariffs = [first, { ...second, price: "150" }, standard];
  await saveService(writeValues({ ...values, tariffs }), before, () => {});
  expect(sent).toEqual(["update 5", "update tariff 2", "add Standard", "delete tariff 3"]);
});
