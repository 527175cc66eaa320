/*
 * Shows the trip's description, followed by a list of practical details. The details are collected
 * in an array first, so that empty ones can be dropped and the whole section disappears when none
 * is left.
 */
import { useTranslation } from "core/language/useTranslation";
import { Row } from "core/ui/Row";
import { Text } from "core/ui/Text";
import BedDouble from "lucide-react-native/icons/bed-double";
import Bus from "lucide-react-native/icons/bus";
import Languages from "lucide-react-native/icons/languages";
import { StyleSheet, View } from "react-native";
import type { Yatra } from "../yatraRecords";

/** Description, accommodation, transport and language of a trip. */
export function Description({ yatra }: { yatra: Yatra }) {
  const { t } = useTranslation();
  // With only transport filled in, the filter leaves one row under the heading; with nothing
  // filled in, the heading goes too. The translated title serves as the row's key, so the titles
  // must differ.
  const details = [
    { icon: BedDouble, title: t("travel.trip.accommodation"), detail: yatra.accommodation },
    { icon: Bus, title: t("travel.trip.transport"), detail: yatra.transportation },
    { icon: Languages, title: t("travel.trip.language"), detail: yatra.language },
  ].filter(({ detail }) => detail);
  return (
    <>
      <View style={styles.section}>
        <Text kind="heading">{t("travel.trip.about")}</Text>
        <Text selectable>{yatra.description}</Text>
      </View>
      {details.length > 0 ? (
        <View style={styles.section}>
          <Text kind="heading">{t("travel.trip.details")}</Text>
          {details.map((detail) => (
            <Row key={detail.title} {...detail} />
          ))}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
