/*
 * Shows the price of a stay beside round buttons for WhatsApp and for a phone call. The host's
 * contact texts go through the builders in `contactAddresses`, and the resulting address goes to
 * `ContactButton`, which opens it or explains why it can't. A button depends on its text being
 * filled in, not on that text holding a usable number, so the missing number is handled at the
 * press.
 */
import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { dialog } from "core/ui/dialog";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOn, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Phone from "lucide-react-native/icons/phone";
import { StyleSheet, View } from "react-native";
import type { Shelter } from "../shelterRecords";
import { callAddress, messengerAddress } from "./contactAddresses";

/** Price per night, with buttons to contact the host. */
export function ContactBar({ shelter }: { shelter: Shelter }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // The price is free text and is shown as the host wrote it; an empty one reads as negotiable.
  // The title goes into the greeting that WhatsApp gets as the prefilled message.
  const { title, pricePerNight, phone, whatsapp } = shelter;
  return (
    <View style={styles.bar}>
      <View style={styles.price}>
        <Text kind="caption" tone="secondary">
          {t("travel.stay.price")}
        </Text>
        <Text kind="heading" isHeading={false} lines={2}>
          {pricePerNight || t("travel.stay.negotiable")}
        </Text>
      </View>
      {whatsapp ? (
        <ContactButton
          icon={MessageCircle}
          label="WhatsApp"
          color={colors.success}
          address={messengerAddress(whatsapp, t("travel.stay.greeting", { title }))}
        />
      ) : null}
      {phone ? (
        <ContactButton
          icon={Phone}
          label={t("travel.stay.call")}
          color={colors.accent}
          address={callAddress(phone)}
        />
      ) : null}
    </View>
  );
}

interface ButtonProps {
  icon: LucideIcon;
  label: string;
  color: string;
  /** Empty if the host's text contains no number. */
  address: string;
}

/**
 * Knows nothing about the kind of contact: the caller chooses icon, colour and address. The label
 * is passed to `Touchable`, as the button itself shows just an icon.
 */
function ContactButton({ icon: Icon, label, color, address }: ButtonProps) {
  const { t } = useTranslation();
  // There are two separate failures. An empty address means no number was found, so nothing is
  // opened and the user is told that the contact is missing. If there is an address but
  // `openAddress` resolves to a falsy value, the user reads that opening failed.
  const contact = async () => {
    if (!address) await dialog.alert({ title: t("common.info"), message: t("travel.stay.contactMissing") });
    else if (!(await openAddress(address))) await showProblem(t("travel.stay.openFailed"));
  };
  return (
    <Touchable label={label} onPress={contact} style={[styles.button, { backgroundColor: color }]}>
      <Icon size={22} color={inkOn(color)} />
    </Touchable>
  );
}

/**
 * The radius of 25 is half of 50, which makes the buttons circles; change the three numbers
 * together. `flex: 1` gives the price the width that the buttons leave, also when one or both are
 * absent.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 12 },
  price: { flex: 1 },
  button: { width: 50, height: 50, borderRadius: 25, alignItems: "center", justifyContent: "center" },
});
