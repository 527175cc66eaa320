import type { Caller } from "../world/caller";
import { server } from "../world/server";
import { advance, hour } from "../world/story";

export const day = 24 * hour;

export const now = () => server.core.clock.now();
export const goTo = (moment: number) => advance(moment - now());

export async function openShop(seller: Caller): Promise<number> {
  await seller.post("/shops", { name: "Books", city: "Moscow", category: "books" });
  await advance(11_000); // until the moderation has approved it
  return (await seller.get("/shops/my")).body.shop.ID;
}

/** A lesson for 100 QMX that can be booked each day. */
export async function offerLesson(
  teacher: Caller,
  startTime = "10:00",
  endTime = "11:00",
  durationMinutes = 60,
) {
  const { id } = (await teacher.post("/services", { title: "Lesson" })).body;
  const tariff = { name: "One", price: 100, durationMinutes };
  const tariffId = (await teacher.post(`/services/${id}/tariffs`, tariff)).body.id;
  const open = { enabled: true, slots: [{ startTime, endTime }] };
  const names = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
  const weeklySlots = Object.fromEntries(names.map((name) => [name, open]));
  await teacher.put(`/services/${id}/schedule/weekly`, { weeklySlots, slotDuration: durationMinutes });
  await teacher.post(`/services/${id}/publish`);
  return { id, tariffId, startTime };
}

interface Booking {
  id: number;
  startsAt: number;
  endsAt: number;
}

export async function book(
  client: Caller,
  { id, tariffId, startTime }: Awaited<ReturnType<typeof offerLesson>>,
  inDays: number,
): Promise<Booking> {
  const date = new Date(now() + inDays * day).toISOString().slice(0, 10);
  const { body } = await client.post(`/services/${id}/book`, {
    tariffId,
    scheduledAt: `${date}T${startTime}:00`,
  });
  const booking = server.core.db.get<Booking>("SELECT * FROM bookings WHERE id = ?", body.id);
  if (!booking) throw new Error(`Not booked: ${JSON.stringify(body)}`);
  return booking;
}

export const statusOf = ({ id }: Booking) =>
  server.core.db.get<{ status: string }>("SELECT status FROM bookings WHERE id = ?", id)?.status;
