/*
 * Loads one service by its id and shows it as a scrolling page, with the price and the main button
 * fixed in the footer. Until there is data, a plain screen shows the state of the loading, or says
 * that the service wasn't found. The cover's height is worked out once per render and used twice:
 * to draw the cover, and to tell from the scroll offset when the floating buttons have left it.
 * Sections without content are left out together with their headings.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ServicesScreen } from "../ServicesScreen";
import { type BookableService, isSeminar } from "../serviceRecords";
import { useService } from "../servicesQueries";
import { ActionBar } from "./ActionBar";
import { Cover, useCoverHeight } from "./Cover";
import { Figures } from "./Figures";
import { FormatCard } from "./FormatCard";
import { NextStart } from "./NextStart";
import { OwnerCard } from "./OwnerCard";
import { PageButtons } from "./PageButtons";
import { TariffRow } from "./TariffRow";

interface Props {
  serviceId: number;
}

export default function ServiceDetailScreen({ serviceId }: Props) {
  const { t } = useTranslation();
  const service = useService(serviceId);
  // Data is checked before errors, so a service that is already on screen stays there if
  // refreshing it fails.
  if (service.data) return <ServicePage service={service.data} refresh={service.refetch} />;
  return (
    <ServicesScreen title="" name={t("portal.incomingBookings.serviceFallback")}>
      {!serviceId || isGone(service.error) ? (
        <Empty icon={Sparkles} title={t("portal.serviceDetail.notFound.title")}>
          <Button
            kind="secondary"
            title={t("portal.serviceDetail.notFound.back")}
            onPress={() => goBackOr("ServicesHome")}
          />
        </Empty>
      ) : (
        <ReadState query={service} failedText={t("portal.serviceDetail.alerts.loadError")} />
      )}
    </ServicesScreen>
  );
}

/**
 * A component of its own, because its hooks need a loaded service and hooks can't be called after
 * the early return above.
 */
function ServicePage({ service, refresh }: { service: BookableService; refresh: () => Promise<unknown> }) {
  const { t } = useTranslation();
  const coverHeight = useCoverHeight(service);
  // Kept as a yes or no instead of the offset itself, so that scrolling re-renders the page when
  // the cover's edge is crossed and not at each event.
  const [isCoverGone, setCoverGone] = useState(false);
  const { title, description, tariffs, owner } = service;
  return (
    <ServicesScreen footer={<ActionBar service={service} />}>
      <PageButtons service={service} isOverText={isCoverGone} />
      <PullToRefresh onRefresh={refresh}>
        {(scrolling) => (
          <ScrollView
            scrollEventThrottle={64}
            {...scrolling}
            onScroll={(event) => {
              // With a cover 360 high, an offset of 360 still counts as over the cover and 361
              // doesn't. This handler replaces the one spread in from PullToRefresh, so it has to
              // pass the event on, or pulling to refresh would miss it.
              setCoverGone(event.nativeEvent.contentOffset.y > coverHeight);
              scrolling.onScroll?.(event);
            }}
            contentContainerStyle={styles.page}
          >
            <Cover service={service} height={coverHeight} />
            <View style={styles.content}>
              <Text kind="display" isTitle style={styles.title} selectable>
                {title}
              </Text>
              {isSeminar(service) ? <NextStart service={service} /> : null}
              {owner.karmicName || owner.spiritualName ? <OwnerCard service={service} /> : null}
              <Figures service={service} />
              {description ? (
                <View style={styles.section}>
                  <Text kind="heading">{t("portal.serviceDetail.sections.about")}</Text>
                  <Text tone="secondary" selectable>
                    {description}
                  </Text>
                </View>
              ) : null}
              <View style={styles.section}>
                <Text kind="heading">{t("portal.serviceDetail.sections.interactionFormat")}</Text>
                <FormatCard service={service} />
              </View>
              {tariffs.length > 0 ? (
                <View style={styles.section}>
                  <Text kind="heading">{t("portal.serviceDetail.sections.tariffs")}</Text>
                  {tariffs.map((tariff) => (
                    <TariffRow key={tariff.id} tariff={tariff} />
                  ))}
                </View>
              ) : null}
            </View>
          </ScrollView>
        )}
      </PullToRefresh>
    </ServicesScreen>
  );
}

/**
 * The column style is spread last, so its values win over the padding and gap if they overlap.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 28 },
  content: { padding: 16, gap: 20, ...column },
  title: { fontSize: 26, lineHeight: 34 },
  section: { gap: 10 },
});
