/*
 * Loads a service's week into a form, checks it before saving, and offers to publish a draft once
 * its schedule is stored. readWeek fills gaps with defaults on the way in, and writeWeek drops the
 * windows of days off on the way out. Callers get the record form with its save.run replaced by
 * one that checks first. After a successful save the screen closes, and then the dialogs follow.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useAction } from "core/query/useAction";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { showProblem } from "core/ui/showProblem";
import { servicesKeys, useService } from "../../servicesQueries";
import { servicesService } from "../../servicesService";
import { findProblem, readWeek, type Week, writeDays, writeWeek } from "./week";

/** Form for a service's weekly schedule, saved as a whole. */
export function useWeekForm(serviceId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const { data: service } = useService(serviceId);
  // Publishing changes the service itself, so everything under the user's service keys is
  // refreshed, not just the slots as after a save.
  const publish = useAction(() => servicesService.publishService(serviceId), {
    invalidates: [servicesKeys.all(userId)],
    onSuccess: () =>
      void dialog.alert({ title: t("common.success"), message: t("portal.myServices.alerts.published") }),
    onFailure: (error) => showFailure(error, "portal.myServices.alerts.statusChangeError"),
  });
  const form = useRecordForm({
    queryKey: [...servicesKeys.all(userId), "week", serviceId],
    queryFn: () => servicesService.getServiceSchedule(serviceId),
    fill: readWeek,
    write: writeDays,
    // Without a stored schedule the form shows the default week, which still has to be saved even
    // if nothing was edited.
    isDue: (week) => week === null,
    save: (week) => servicesService.updateServiceSchedule(serviceId, writeWeek(week)),
    invalidates: [servicesKeys.slots(userId, serviceId)],
    whileOpen: true,
    onSaved: async () => {
      close();
      const title = t("portal.serviceSchedule.alerts.savedTitle");
      // Also true while the service hasn't loaded, so publishing is offered only for a known
      // draft.
      if (service?.status !== "draft")
        return dialog.alert({ title, message: t("portal.serviceSchedule.alerts.saved") });
      const message = t("portal.serviceSchedule.alerts.draft");
      if (await dialog.confirm({ title, message, yes: t("portal.myServices.publish") })) await publish.run();
    },
    onFailure: (error) => showFailure(error, "portal.serviceSchedule.alerts.saveFailed"),
  });

  const describeProblem = (week: Week) => {
    const problem = findProblem(week);
    if (!problem) return undefined;
    const day = t(`portal.serviceSchedule.days.${problem.day}`);
    // A problem without a window is an overlap, which names the day alone. An invalid window such
    // as 10:30-09:30 is named with its times.
    if (!problem.window) return t("portal.serviceSchedule.alerts.overlap", { day });
    const { startTime: start, endTime: end } = problem.window;
    return t("portal.serviceSchedule.alerts.invalidInterval", { day, start, end });
  };
  const run = async () => {
    const message = form.values && describeProblem(form.values);
    if (message) await showProblem(message);
    else await form.save.run();
  };
  // run comes after the spread, as otherwise the form's own unchecked run would replace it.
  return { ...form, save: { ...form.save, run } };
}
