/*
 * Shows a purchased file's name and address with a button that opens it. The address is selectable
 * text, so the buyer can copy it and open it elsewhere.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import Download from "lucide-react-native/icons/download";
import type { MarketOrder } from "../marketRecords";

/** A purchased digital product with its download link. */
export function DownloadCard({ download: { name, url } }: { download: MarketOrder["downloads"][number] }) {
  const { t } = useTranslation();
  // Worked out once, so that the text, the button and the error message use the same address.
  const address = getMediaUrl(url) ?? "";
  const get = async () => {
    // A truthy result means it opened and ends here. Otherwise the dialog repeats the address
    // under the error text.
    if (await openAddress(address)) return;
    await dialog.alert({ title: name, message: `${t("market.orders.openFailed")}\n\n${address}` });
  };
  return (
    <Card>
      <Text kind="strong">{name}</Text>
      <Text kind="caption" tone="secondary" selectable>
        {address}
      </Text>
      <Button kind="secondary" icon={Download} title={t("market.orders.open")} onPress={get} />
    </Card>
  );
}
