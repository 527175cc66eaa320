/*
 * Holds the tariff, date, time and note chosen for one service, derives the start time and the
 * wallet shortfall from them, and runs the booking request. The choices depend on each other in
 * order: a new tariff clears the date and time, and a new date clears the time. A successful
 * booking invalidates the wallet, bookings, slots and service queries, then closes the form after
 * a dialog; a failure keeps the form open.
 */
import { ApiFailure, isGone, isUnanswered } from "core/api/failure";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { readWallTime } from "core/language/wallTime";
import { open } from "core/navigation/open";
import { useClose } from "core/navigation/useClose";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { formatBalance, useFreshWallet } from "features/wallet";
import { useState } from "react";
import { findShortfall } from "../../prices";
import type { ServiceBookingParams } from "../../routes";
import type { BookableService, ServiceTariff } from "../../serviceRecords";
import { servicesKeys, useSlots } from "../../servicesQueries";
import { bookingService } from "../bookingService";

/** State of the booking form and its request. */
export function useBooking(service: BookableService, origin: Omit<ServiceBookingParams, "serviceId">) {
  const { t } = useTranslation();
  const format = useFormat();
  const userId = useUserId();
  const close = useClose();
  const { wallet } = useFreshWallet();
  // A date that does not parse gives NaN, which would turn the whole maximum below into NaN, so it
  // counts as 0.
  const dates = service.schedules.map(({ specificDate }) => Date.parse(specificDate) || 0);
  // The leading 0 covers a service without schedules, for which Math.max would otherwise return
  // -Infinity.
  const slots = useSlots(service.id, Math.max(0, ...dates));
  const [tariffId, setTariffId] = useState<number>();
  const [date, setDate] = useState<string>();
  const [time, setTime] = useState<string>();
  const [note, setNote] = useState("");

  const { tariffs } = service;
  // The client's choice comes first, then the default, then the first in the list. An id that is
  // no longer in the list falls back the same way, and only an empty list leaves this undefined.
  const tariff =
    tariffs.find(({ id }) => id === tariffId) ?? tariffs.find(({ isDefault }) => isDefault) ?? tariffs[0];
  const timezone = slots.data?.timezone ?? "";
  // Plain joined text without an offset, so the device's timezone cannot shift it. It stays
  // undefined until both parts are chosen.
  const start = date && time ? `${date}T${time}:00` : undefined;
  const zone = start && format.otherZone(readWallTime(start, timezone), timezone);
  const hour = `${time ?? ""}${zone ? ` (${zone})` : ""}`;

  // Undefined means that the tariff or wallet is not known yet, which differs from 0, nothing
  // missing.
  const shortfall = tariff && wallet ? findShortfall(tariff, service.isSelvara, wallet) : undefined;

  const booking = useAction(
    async (tariff: ServiceTariff, scheduledAt: string) => {
      // A note of spaces only is sent as undefined, not as blank text.
      const request = {
        tariffId: tariff.id,
        scheduledAt,
        clientNote: note.trim() || undefined,
        ...origin,
      };
      const paidPrice = await bookingService.bookService(service, request, tariff.price);
      return { paidPrice, scheduledAt };
    },
    {
      invalidates: [
        [userId, "wallet"],
        servicesKeys.bookings(userId),
        servicesKeys.slots(userId, service.id),
        servicesKeys.service(userId, service.id),
      ],
      whileOpen: true,
      onSuccess: async ({ paidPrice, scheduledAt }) => {
        // The date comes from the request's own scheduledAt, which is returned with the price for
        // this purpose.
        const isGoingOn = await dialog.confirm({
          title: t("portal.serviceBooking.alerts.bookedTitle"),
          message: t("portal.serviceBooking.alerts.bookedMessage", {
            title: service.title,
            date: format.weekdayAndMonth(scheduledAt.slice(0, 10)),
            time: hour,
            price: formatBalance(paidPrice),
          }),
          yes: t("portal.serviceBooking.alerts.myBookings"),
          no: t("common.ok"),
        });
        // The form closes whichever button was pressed. The bookings open only if close() reports
        // success and the client asked for them.
        if (close() && isGoingOn) open("MyBookings");
      },
      // Only an ApiFailure has a status to compare. Failures that do not clear the time leave
      // every choice in place, so the client can press again.
      onFailure: (error) => {
        const status = error instanceof ApiFailure ? error.status : undefined;
        const alerts = "portal.serviceBooking.alerts";
        showFailure(error, `${alerts}.bookingErrorMessage`, `${alerts}.bookingErrorTitle`);
        // The time was booked by another client, or the service was paused.
        if (status === 409 || isGone(error)) setTime(undefined);
      },
    },
  );

  // Only a note with text counts as unsaved; a chosen tariff, date or time alone does not.
  useUnsavedChanges(note.trim() !== "", booking.isRunning);

  return {
    tariff,
    date,
    time,
    note,
    slots,
    timezone,
    /** The chosen time in the service's timezone: "2027-01-31T18:00:00". */
    start,
    /** The chosen time for display: "18:00", with the timezone if the user's own differs. */
    hour,
    /**
     * Amount missing in the wallet. 0 after a lost answer, since the booking may already be paid: the next press
     * explains where to check.
     */
    shortfall: isUnanswered(booking.error) ? 0 : shortfall,
    isRunning: booking.isRunning,
    setNote,
    setTime,
    // Tariffs can differ in length, and a start with 60 free minutes does not fit a session of 90,
    // so the day and time must be chosen again.
    chooseTariff: ({ id }: ServiceTariff) => {
      setTariffId(id);
      setDate(undefined);
      setTime(undefined);
    },
    // Without a time, start is undefined too, so book does nothing until a time of the new day is
    // chosen.
    chooseDate: (day: string) => {
      setDate(day);
      setTime(undefined);
    },
    // Uses the resolved tariff, so the default one is booked if the client never pressed a card.
    // The promise is not awaited, because the callbacks above handle the outcome.
    book: () => {
      if (tariff && start) void booking.run(tariff, start);
    },
  };
}

export type BookingChoice = ReturnType<typeof useBooking>;
