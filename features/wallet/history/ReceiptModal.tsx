/*
 * Shows a receipt in a sheet and lets the user share it or save it as a picture. Both actions go
 * through capture, which turns the drawn card into an image file, so what is sent matches what is
 * on screen. The view held in the ref must therefore be mounted before either action runs. The two
 * actions block each other's buttons while running.
 */
import { saveToDevice, share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Sheet } from "core/ui/Sheet";
import { useBriefly } from "core/ui/useBriefly";
import { Look, useTheme } from "core/ui/useTheme";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Download from "lucide-react-native/icons/download";
import ShareIcon from "lucide-react-native/icons/share-2";
import { captureView } from "platform/captureView";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { CURRENCY_CODE } from "../currency";
import { getTransactionSign, getTransactionTypeLabel } from "../transactions";
import type { WalletTransaction } from "../walletService";
import { ReceiptCard } from "./ReceiptCard";

interface Props {
  transaction: WalletTransaction;
  currencyName?: string;
  onClose: () => void;
}

/** Receipt of a transaction, to share or to save as a picture. Mount it only while it is open. */
export function ReceiptModal({ transaction, currencyName = CURRENCY_CODE, onClose }: Props) {
  const { t, language } = useTranslation();
  // The light Look is rendered further down by this very component and does not reach its own
  // hooks, so the light colours are requested by name.
  const { colors } = useTheme("light");
  // Points at the padded view around the card, so the picture includes a margin.
  // collapsable={false} on that view stops Android from flattening it away, which would leave
  // nothing to capture.
  const card = useRef<View>(null);
  const [isSaved, showSaved] = useBriefly();
  const { id, type, amount } = transaction;
  // A type without a known name gets a general title, so the card and the shared message always
  // have a label.
  const label = getTransactionTypeLabel(type, language) ?? t("wallet.receipt.transaction");

  // The id goes into the file name: transaction 42 gives "selvara-42.png".
  const capture = async () => {
    if (!card.current) throw new Error("The receipt is not drawn yet");
    return captureView(card.current, `selvara-${id}.png`);
  };
  const sharing = useAction(
    async () => {
      // Uses the plain amount without digit grouping, so 1500 with a plus sign reads "+1500 QMX"
      // after the label.
      const message = `${label}: ${getTransactionSign(type)}${amount} ${currencyName}`;
      await share({ file: await capture(), message });
    },
    { onFailure: () => {} }, // the share sheet shows its own errors
  );
  // The button switches to its saved state only if saveToDevice reports that the file was kept.
  const saving = useAction(async () => saveToDevice(await capture()), {
    onSuccess: (isKept) => isKept && showSaved(),
  });
  const isBusy = sharing.isRunning || saving.isRunning;

  const buttons = (
    <ButtonRow>
      <Button
        title={t("wallet.receipt.share")}
        icon={ShareIcon}
        onPress={sharing.run}
        busy={sharing.isRunning}
        disabled={isBusy}
      />
      <Button
        kind="secondary"
        title={t(isSaved ? "wallet.receipt.saved" : "wallet.receipt.save")}
        icon={isSaved ? CircleCheck : Download}
        onPress={saving.run}
        busy={saving.isRunning}
        disabled={isBusy}
      />
    </ButtonRow>
  );
  return (
    <Look value="light">
      <Sheet title={t("wallet.receipt.title")} onClose={onClose} footer={buttons}>
        <View ref={card} collapsable={false} style={[styles.picture, { backgroundColor: colors.background }]}>
          <ReceiptCard transaction={transaction} label={label} currencyName={currencyName} />
        </View>
      </Sheet>
    </Look>
  );
}

/**
 * The negative margin and the equal padding cancel out at the sides, so the card stays in place
 * while the captured background reaches further out.
 */
const styles = StyleSheet.create({
  picture: { margin: -20, marginTop: -10, padding: 20 },
});
