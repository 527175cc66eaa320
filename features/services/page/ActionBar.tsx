/*
 * Draws a service's price and one button beside it. Comparing the signed-in user's id with that of
 * the service's owner decides what the button says and which screen it opens; the service's id is
 * passed along in both cases.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { getLowestPrice } from "../prices";
import type { BookableService } from "../serviceRecords";

/** Lowest price, with a button to edit the user's own service or to book another's. */
export function ActionBar({ service: { id: serviceId, ownerId, tariffs } }: { service: BookableService }) {
  const { t } = useTranslation();
  const format = useFormat();
  // One flag picks both the title and the target screen, so the two can't disagree.
  const isOwn = useUserId() === ownerId;
  return (
    <View style={styles.bar}>
      <View style={styles.price}>
        <Text kind="caption" tone="secondary" lines={1}>
          {t("portal.serviceDetail.startingFrom")}
        </Text>
        <Text kind="title" lines={1}>
          {format.price(getLowestPrice(tariffs), "₵")}
        </Text>
      </View>
      <Button
        title={t(isOwn ? "portal.serviceDetail.edit" : "portal.serviceDetail.book")}
        onPress={() => open(isOwn ? "CreateService" : "ServiceBooking", { serviceId })}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The button takes the width that the price leaves free, and the price can shrink no further than
 * 90.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 16 },
  price: { flexShrink: 1, minWidth: 90 },
  button: { flex: 1 },
});
