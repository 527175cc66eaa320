import { ApiFailure } from "core/api/failure";
import type { BookableService, ServiceTariff } from "../../serviceRecords";
import { servicesService } from "../../servicesService";
import { ServiceSaver } from "./ServiceSaver";
import {
  createTariff,
  createValues,
  findFault,
  findTariffMistake,
  readValues,
  removeTariff,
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

test("prices are read as people mean them, and what is free costs nothing", () => {
  const values = { ...whole, tariffs: [{ ...standard, price: "1 500" }] };
  expect(writeValues(values).tariffs[0]?.tariff.price).toBe(1500);
  expect(writeValues({ ...values, accessType: "free" }).tariffs[0]?.tariff.price).toBe(0);
});

test("there is always a main tariff", () => {
  const other = createTariff("Other", "1000");
  expect(removeTariff([standard, other], standard.key)).toEqual([{ ...other, isDefault: true }]);
});

function watchServer() {
  const sent: string[] = [];
  let lastId = 10;
  const note = (name: string) => async (id: number) => void sent.push(`${name} ${id}`) as never;
  jest.spyOn(servicesService, "createService").mockImplementation(async ({ title }) => {
    sent.push(`create ${title}`);
    return { id: 7 } as BookableService;
  });
  jest.spyOn(servicesService, "updateService").mockImplementation(note("update"));
  jest.spyOn(servicesService, "updateTariff").mockImplementation(note("update tariff"));
  jest.spyOn(servicesService, "deleteTariff").mockImplementation(note("delete tariff"));
  const addTariff = jest.spyOn(servicesService, "addTariff").mockImplementation(async (_, { name }) => {
    sent.push(`add ${name}`);
    return { id: ++lastId } as ServiceTariff;
  });
  return { sent, addTariff };
}

test("after a failure only what is missing goes out, to the same service", async () => {
  const { sent, addTariff } = watchServer();
  const draft = writeValues({ ...whole, tariffs: [standard, createTariff("Other", "1000")] });
  const saver = new ServiceSaver();
  addTariff.mockImplementationOnce(async () => ({ id: 9 }) as ServiceTariff);
  addTariff.mockRejectedValueOnce(new Error("offline"));
  await expect(saver.save(draft)).rejects.toThrow("offline");
  await saver.save(draft);
  expect(sent).toEqual(["create Talk", "update 7", "add Other"]);
});

test("a change touches the tariffs that are changed, and takes others away last", async () => {
  const { sent } = watchServer();
  const tariff = { durationMinutes: 60, sessionsCount: 1, isDefault: false, maxBonusQmxPercent: 30 };
  const stored = [1, 2, 3].map((id) => ({ ...tariff, id, name: `No. ${id}`, price: 100 }));
  const before = { ...whole, coverImageUrl: "", formats: ["group"], tariffs: stored } as never;
  const values = readValues(before, [standard], String);
  const [first, second] = values.tariffs as [typeof standard, typeof standard];
  const tariffs = removeTariff([first, { ...second, price: "150" }, standard], "3");
  const draft = writeValues({ ...values, tariffs });
  const saver = new ServiceSaver(5);
  await saver.save(draft, before);
  expect(sent).toEqual(["update 5", "update tariff 2", "add Standard", "delete tariff 3"]);

  // It had gone with an earlier try, whose answer was lost.
  const request = { method: "DELETE", path: "/tariffs/3" };
  const deleteTariff = jest.spyOn(servicesService, "deleteTariff");
  deleteTariff.mockRejectedValueOnce(new ApiFailure({ status: 404, request }));
  await new ServiceSaver(5).save(draft, before);
});
