/*
 * Shows the ways to reach a shop as a row of chips that wraps. The first one opens a chat with the
 * seller, and the others open the contacts for which `contactAddresses` gives an address. Each
 * chip displays the contact as the shop has it, while a press opens the derived address.
 */
import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { navigateToDirectChatByUserId } from "core/people/directChat";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import type { LucideIcon } from "lucide-react-native";
import AtSign from "lucide-react-native/icons/at-sign";
import Globe from "lucide-react-native/icons/globe";
import Mail from "lucide-react-native/icons/mail";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Phone from "lucide-react-native/icons/phone";
import Send from "lucide-react-native/icons/send";
import { StyleSheet, View } from "react-native";
import type { Shop } from "../marketRecords";
import { contactAddresses } from "./contactAddresses";

/**
 * The type demands an icon for each key that `contactAddresses` returns, so a new contact there
 * won't compile until it has one here. The order of the keys is also the order of the chips.
 */
const icons: Record<keyof ReturnType<typeof contactAddresses>, LucideIcon> = {
  phone: Phone,
  email: Mail,
  telegram: Send,
  instagram: AtSign,
  website: Globe,
};

/** A message button for the seller, and the shop's contacts. */
export function ShopContacts({ shop }: { shop: Shop }) {
  const { t } = useTranslation();
  // Sellers get no button for writing to themselves. It is also left out if the shop has no owner
  // id, as there is nobody to open a chat with.
  const isOwn = shop.ownerId === useUserId();
  const addresses = contactAddresses(shop);
  // `Object.keys` is typed as plain strings, hence the cast. Contacts without an address are
  // dropped.
  const named = (Object.keys(icons) as (keyof typeof icons)[]).filter((way) => addresses[way]);
  return (
    <View style={styles.contacts}>
      {isOwn || !shop.ownerId ? null : (
        <Chip
          icon={MessageCircle}
          title={t("market.shop.message")}
          onPress={() => navigateToDirectChatByUserId(shop.ownerId, { name: shop.name })}
        />
      )}
      {named.map((way) => (
        <View key={way} style={styles.contact}>
          <Chip
            icon={icons[way]}
            title={shop[way]}
            onPress={async () => {
              // If the address can't be opened, the dialog shows the contact itself, so that it
              // can at least be read in full.
              if (!(await openAddress(addresses[way]))) await dialog.alert({ title: shop[way] });
            }}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Keeps a long contact, such as a website, from growing wider than the row.
 */
const styles = StyleSheet.create({
  contacts: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  contact: { maxWidth: "100%" },
});
