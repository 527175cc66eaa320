/*
 * Loads a service and then shows its booking form, or else a loading, failure or not-found state
 * in the same frame. `useBooking` holds the choices, and the sections, the summary and the footer
 * button all work on that one object. Choosing a tariff brings up the section with days and times,
 * and choosing a day there scrolls its times into view. Payment starts from the footer.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { Header } from "core/ui/Header";
import { scrollToPiece } from "core/ui/scrollToPiece";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Frown from "lucide-react-native/icons/frown";
import { type ReactNode, type Ref, type RefObject, useEffect, useEffectEvent, useRef } from "react";
import { type ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { ServiceBookingParams } from "../../routes";
import { ServicesScreen } from "../../ServicesScreen";
import type { BookableService } from "../../serviceRecords";
import { useService } from "../../servicesQueries";
import { FinalCheck } from "./FinalCheck";
import { PayButton } from "./PayButton";
import { ServiceLine } from "./ServiceLine";
import { SlotChoice } from "./SlotChoice";
import { TariffSelector } from "./TariffSelector";
import { useBooking } from "./useBooking";

/** Booking form: tariff, time, note and payment. */
export default function ServiceBookingScreen({ serviceId, ...origin }: ServiceBookingParams) {
  const { t } = useTranslation();
  const service = useService(serviceId);
  // A missing id counts as not found at once. Other failures, and loading, go to `ReadState`.
  const isMissing = !serviceId || isGone(service.error);
  // Checked before any error, so the form stays as long as there is data. It is a component of its
  // own so that `useBooking` starts with a loaded service.
  if (service.data) return <BookingForm service={service.data} origin={origin} />;
  return (
    <Frame>
      {isMissing ? (
        <Empty icon={Frown} title={t("portal.serviceBooking.notFound.title")}>
          <Button kind="secondary" title={t("common.back")} onPress={() => goBackOr("ServicesHome")} />
        </Empty>
      ) : (
        <ReadState query={service} failedText={t("portal.serviceBooking.alerts.loadServiceError")} />
      )}
    </Frame>
  );
}

interface FormProps {
  service: BookableService;
  /**
   * The other route parameters, handed on to `useBooking` as they came.
   */
  origin: Omit<ServiceBookingParams, "serviceId">;
}

function BookingForm({ service, origin }: FormProps) {
  const { t } = useTranslation();
  // Shared by all parts below. A second call would keep separate choices, and the button could
  // then pay for something other than what the form shows.
  const booking = useBooking(service, origin);
  const { tariff, note, date } = booking;
  // `hours` and `showHours` belong on the same section: one is measured, the other runs when its
  // layout changes.
  const { scroller, hours, showHours } = useScrollToTimes(date);
  return (
    <Frame footer={<PayButton booking={booking} />} scroller={scroller}>
      <ServiceLine service={service} />
      <Section title={t("portal.serviceBooking.sections.chooseFormat")}>
        <TariffSelector
          tariffs={service.tariffs}
          selectedTariffId={tariff?.id}
          onSelect={booking.chooseTariff}
        />
      </Section>
      {tariff ? (
        <Section ref={hours} title={t("portal.serviceBooking.sections.timeAndSpace")} onLayout={showHours}>
          <SlotChoice booking={booking} durationMinutes={tariff.durationMinutes} />
        </Section>
      ) : null}
      <Section title={t("portal.serviceBooking.sections.intention")}>
        <Field
          value={note}
          onChange={booking.setNote}
          placeholder={t("portal.serviceBooking.notePlaceholder")}
          maxLength={500}
          multiline
          disabled={booking.isRunning}
        />
      </Section>
      <FinalCheck booking={booking} />
    </Frame>
  );
}

/** Height of the header and the footer. */
const bars = 230;

/** Scrolls to a day's times below the calendar when the day is selected. */
function useScrollToTimes(date?: string) {
  // Both refs can be null: the section with the times isn't there until a tariff is chosen.
  const scroller = useRef<ScrollView>(null);
  const hours = useRef<View>(null);
  const { height } = useWindowDimensions();
  const showHours = () => {
    // Aims at the offset where the section's end meets the top of the footer. With a top of 700, a
    // length of 400 and a window 800 high, that is 700 + 400 + 230 - 800 = 530: the 570 visible
    // units then end at 1100, just where the section does. Without a day nothing scrolls, so the
    // section's first layout leaves the page in place.
    if (date) scrollToPiece(scroller.current, hours.current, (top, length) => top + length + bars - height);
  };
  // Lets the effect call the latest `showHours` without depending on it. That function is new on
  // each render, so as a dependency it would scroll the page again with every letter typed into
  // the note.
  const showNext = useEffectEvent(showHours);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once per selected day
  useEffect(() => showNext(), [date]);
  // `showHours` also runs on layout, because the section grows when the times appear.
  return { scroller, hours, showHours };
}

interface FrameProps {
  footer?: ReactNode;
  scroller?: RefObject<ScrollView | null>;
  children: ReactNode;
}

/**
 * Common to the form and the states before it, so the header stays the same. Only the form passes
 * a footer and a scroller.
 */
function Frame({ footer, scroller, children }: FrameProps) {
  const { t } = useTranslation();
  const buttons = (
    <View style={styles.buttons}>
      <AssistantChatButton size={36} />
      <BalancePill size="small" />
    </View>
  );
  return (
    <ServicesScreen
      header={<Header title={t("portal.serviceBooking.headerTitle")} actions={buttons} />}
      footer={footer}
      scroll
      scroller={scroller}
    >
      {children}
    </ServicesScreen>
  );
}

interface SectionProps {
  ref?: Ref<View>;
  title: string;
  onLayout?: () => void;
  children: ReactNode;
}

/**
 * The ref and `onLayout` sit on the outer view, so the measured length includes the heading as
 * well as the content.
 */
function Section({ ref, title, onLayout, children }: SectionProps) {
  return (
    <View ref={ref} style={styles.section} onLayout={onLayout}>
      <Text kind="heading">{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", alignItems: "center", gap: 4, paddingRight: 8 },
  section: { gap: 10 },
});
