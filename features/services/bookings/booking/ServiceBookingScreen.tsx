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
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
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
  const { tariff, note } = booking;
  return (
    <Frame footer={<PayButton booking={booking} />}>
      <ServiceLine service={service} />
      <Section title={t("portal.serviceBooking.sections.chooseFormat")}>
        <TariffSelector
          tariffs={service.tariffs}
          selectedTariffId={tariff?.id}
          onSelect={booking.chooseTariff}
        />
      </Section>
      {tariff ? (
        <Section title={t("portal.serviceBooking.sections.timeAndSpace")}>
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
        />
      </Section>
      <FinalCheck booking={booking} />
    </Frame>
  );
}

function Frame({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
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
    >
      {children}
    </Screen>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text kind="heading">{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", alignItems: "center", gap: 4, paddingRight: 8 },
  section: { gap: 10 },
});
