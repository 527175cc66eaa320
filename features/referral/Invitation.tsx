/*
 * Lets the user pass on an invitation in three ways: copying the code, sharing the link as a
 * message, or sharing a picture for stories. Each way is an action of its own, started by a button
 * with the current invite. The picture is made from an InviteCard that this component mounts out
 * of sight and reaches through a ref. That card must therefore be drawn before the picture can be
 * shared.
 */
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { QrCode } from "core/ui/QrCode";
import { Text } from "core/ui/Text";
import { useBriefly } from "core/ui/useBriefly";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import Copy from "lucide-react-native/icons/copy";
import ShareIcon from "lucide-react-native/icons/share-2";
import Sparkles from "lucide-react-native/icons/sparkles";
import { captureView } from "platform/captureView";
import { copyText } from "platform/clipboard";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { InviteCard } from "./InviteCard";
import type { ReferralInvite } from "./referralService";

/** The user's invitation: code, QR code, link and a card for stories. */
export function Invitation({ invite }: { invite?: ReferralInvite }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Set by InviteCard, which is mounted only once there is an invite. Until then it is null.
  const card = useRef<View>(null);
  // True for a short while after a successful copy. Meanwhile the copy button shows a check mark
  // in the colour of success.
  const [isCopied, showCopied] = useBriefly();
  const copying = useAction((code: string) => copyText(code), { onSuccess: showCopied });
  // Receives the whole invite as its argument, so the code and the link in a message belong
  // together. The empty failure handler means that this component does nothing further when
  // sharing fails.
  const sharingLink = useAction(
    ({ inviteCode, webLink }: ReferralInvite) => {
      // Three translated lines, with the code in the second. The link is not part of them but is
      // handed over separately as the url.
      const message = [
        t("referralScreen.shareMessageLine1"),
        t("referralScreen.shareMessageCode", { code: inviteCode }),
        t("referralScreen.shareMessageLine3"),
      ].join("\n");
      return share({ title: t("referralScreen.shareTitle"), message, url: webLink });
    },
    { onFailure: () => {} },
  );
  const sharingCard = useAction(
    async () => {
      // Ends the action with an error instead of passing null on to the capture.
      if (!card.current) throw new Error("The invite card is not drawn yet");
      // The capture has to finish first, because the share sheet needs the finished file. The
      // button is busy for both steps.
      const file = await captureView(card.current, "selvara-invite.png");
      await share({ title: t("referralScreen.shareImageTitle"), file });
    },
    { onFailure: () => {} },
  );

  // Everything here copes with a missing invite: the QR code and the hidden card are left out,
  // dots stand in for the code, and presses do nothing because each handler tests the invite
  // first.
  return (
    <>
      <Card style={styles.middle}>
        <Text kind="heading">{t("referralScreen.qrTitle")}</Text>
        {invite ? (
          // Dark on white, as not every camera reads inverted codes.
          <View style={styles.plate}>
            <QrCode value={invite.webLink} size={180} label={t("referralScreen.qrTitle")} />
          </View>
        ) : null}
        <Text kind="label" tone="secondary" align="center">
          {t("referralScreen.qrHint")}
        </Text>
      </Card>
      <Card>
        <Text kind="label" tone="secondary">
          {t("referralScreen.inviteCodeTitle")}
        </Text>
        <View style={styles.row}>
          <Text kind="strong" selectable style={styles.code}>
            {invite?.inviteCode ?? "..."}
          </Text>
          <IconButton
            icon={isCopied ? Check : Copy}
            color={isCopied ? colors.success : undefined}
            label={t("referralScreen.copyCode")}
            onPress={() => invite && void copying.run(invite.inviteCode)}
            filled
          />
        </View>
      </Card>
      <View style={styles.row}>
        <Button
          title={t("referralScreen.linkButton")}
          icon={ShareIcon}
          onPress={() => invite && void sharingLink.run(invite)}
          style={styles.button}
        />
        <Button
          kind="secondary"
          title={t("referralScreen.storyButton")}
          icon={Sparkles}
          onPress={() => invite && void sharingCard.run()}
          busy={sharingCard.isRunning}
          style={styles.button}
        />
      </View>
      {invite ? <InviteCard ref={card} webLink={invite.webLink} /> : null}
    </>
  );
}

/**
 * The plate is white in every theme and adds 14 points around the QR code. The flex on the code
 * pushes the copy button to the edge, and on the buttons it halves the row.
 */
const styles = StyleSheet.create({
  middle: { alignItems: "center", gap: 14 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  plate: { padding: 14, borderRadius: 18, backgroundColor: "#FFFFFF" },
  code: { flex: 1, letterSpacing: 3, fontSize: 24, lineHeight: 30 },
  button: { flex: 1 },
});
