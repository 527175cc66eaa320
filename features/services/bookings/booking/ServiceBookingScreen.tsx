import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Frown from "lucide-react-native/icons/frown";
import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from "react";
import { type LayoutChangeEvent, type ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { ServiceBookingParams } from "../../routes";
import { useServicesGround } from "../../ServicesGround";
import type { BookableService } from "../../serviceRecords";
import { useService } from "../../servicesQueries";
import { FinalCheck } from "./FinalCheck";
import { PayButton } from "./PayButton";
import { ServiceLine } from "./ServiceLine";
import { SlotChoice } from "./SlotChoice";
import { TariffSelector } from "./TariffSelector";
import { useBooking } from "./useBooking";

/** From a tariff to an hour, with everything said before it is paid. */
export default function ServiceBookingScreen({ serviceId, ...origin }: ServiceBookingParams) {
  const { t } = useTranslation();
  const service = useService(serviceId);
  const isMissing = !serviceId || isGone(service.error);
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
  origin: Omit<ServiceBookingParams, "serviceId">;
}

function BookingForm({ service, origin }: FormProps) {
  const { t } = useTranslation();
  const booking = useBooking(service, origin);
  const { tariff, note, date } = booking;
  const hours = useWayToHours(date);
  return (
    <Frame footer={<PayButton booking={booking} />} scroller={hours.scroller}>
      <ServiceLine service={service} />
      <Section title={t("portal.serviceBooking.sections.chooseFormat")}>
        <TariffSelector
          tariffs={service.tariffs}
          selectedTariffId={tariff?.id}
          onSelect={booking.chooseTariff}
        />
      </Section>
      {tariff ? (
        <Section title={t("portal.serviceBooking.sections.timeAndSpace")} onLayout={hours.onLayout}>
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

/** What the header and the button at the bottom take of a screen. */
const bars = 230;

/** The hours of a day stand below the calendar. Once one is chosen, the page moves until they can be seen. */
function useWayToHours(date?: string) {
  const scroller = useRef<ScrollView>(null);
  const end = useRef(0);
  const { height } = useWindowDimensions();
  const show = () => {
    const y = Math.max(0, end.current + bars - height);
    if (date) scroller.current?.scrollTo({ y, animated: true });
  };
  const showNext = useEffectEvent(show);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each day that is chosen
  useEffect(() => showNext(), [date]);
  return {
    scroller,
    /** The first hours make the section longer. */
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      end.current = layout.y + layout.height;
      show();
    },
  };
}

interface FrameProps {
  footer?: ReactNode;
  scroller?: RefObject<ScrollView | null>;
  children: ReactNode;
}

function Frame({ footer, scroller, children }: FrameProps) {
  const { t } = useTranslation();
  const ground = useServicesGround();
  const buttons = (
    <View style={styles.buttons}>
      <AssistantChatButton size={36} />
      <BalancePill size="small" />
    </View>
  );
  return (
    <Screen
      backdrop={ground}
      header={<Header title={t("portal.serviceBooking.headerTitle")} actions={buttons} />}
      footer={footer}
      scroll
      scroller={scroller}
    >
      {children}
    </Screen>
  );
}

interface SectionProps {
  title: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

function Section({ title, onLayout, children }: SectionProps) {
  return (
    <View style={styles.section} onLayout={onLayout}>
      <Text kind="heading">{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", alignItems: "center", gap: 4, paddingRight: 8 },
  section: { gap: 10 },
});
