/*
 * Lays out the form for a new support ticket and leaves its values, checks and sending to
 * `useTicket`. The route's parameters go to that hook and to `TicketSubject`, which shows what the
 * ticket is about. The fields share one `form` object and pick their value by `name`, while the
 * footer button calls `send`. Guests get two more fields, because the hook takes a member's
 * contact and name from the account.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { FormField } from "core/ui/FormField";
import { Header } from "core/ui/Header";
import { PictureBox } from "core/ui/PictureBox";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import ImagePlus from "lucide-react-native/icons/image-plus";
import Send from "lucide-react-native/icons/send";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet } from "react-native";
import { TicketSubject } from "./TicketSubject";
import type { TicketParams } from "./ticketParams";
import { useTicket } from "./useTicket";

/** New ticket: a request, a complaint or a question to a preacher. Guests add their contact. */
export default function SupportTicketFormScreen(params: TicketParams) {
  const { t } = useTranslation();
  const { isLoggedIn } = useUser();
  // `||` also replaces an empty string, whereas the default inside `useTicket` covers only
  // `undefined`. The back button and the ticket thus get the same entry point.
  const entryPoint = params.entryPoint || "portal";
  // `entryPoint` must follow the spread, or an empty `params.entryPoint` would overwrite the
  // default. The picture box ignores a picked string, so only a file reaches `setPhoto`, and
  // `undefined` removes the photo again.
  const { form, photo, setPhoto, send, isSending } = useTicket({ ...params, entryPoint });
  // Not used for an abuse report, whose subtitle is the same for guests and members.
  const subtitle = isLoggedIn ? "subtitle" : "guestSubtitle";
  return (
    <Screen
      scroll
      header={
        <Header title={t("support.ticket.title")} onBack={() => goBackOr("SupportHome", { entryPoint })} />
      }
      footer={
        <Button icon={Send} title={t("support.ticket.submit")} busy={isSending} onPress={() => void send()} />
      }
    >
      <Text tone="secondary">
        {t(`support.ticket.${entryPoint === "abuse_report" ? "abuseSubtitle" : subtitle}`)}
      </Text>
      <TicketSubject {...params} />
      <FormField
        form={form}
        name="subject"
        label={t("support.ticket.subject")}
        placeholder={t("support.ticket.subjectPlaceholder")}
      />
      {isLoggedIn ? null : (
        <>
          <FormField
            form={form}
            name="contact"
            label={t("support.ticket.contact")}
            placeholder={t("support.ticket.contactPlaceholder")}
            autoCapitalize="none"
            keyboardType="email-address"
            autoComplete="email"
          />
          <FormField
            form={form}
            name="name"
            label={t("support.ticket.name")}
            placeholder={t("support.ticket.namePlaceholder")}
            autoComplete="name"
          />
        </>
      )}
      <FormField
        form={form}
        name="message"
        label={t("support.ticket.message")}
        placeholder={t("support.ticket.messagePlaceholder")}
        multiline
      />
      <PictureBox
        label={t(photo ? "support.ticket.changeScreenshot" : "support.ticket.addScreenshot")}
        icon={ImagePlus}
        picture={photo ?? ""}
        onPick={(picked) => typeof picked !== "string" && setPhoto(picked)}
        style={photo ? styles.preview : styles.empty}
      />
      {photo ? (
        <Button
          kind="quiet"
          icon={Trash}
          title={t("support.ticket.removeAttachment")}
          onPress={() => setPhoto(undefined)}
        />
      ) : null}
    </Screen>
  );
}

/**
 * The picture box grows from 96 to 200 once there is a photo to preview.
 */
const styles = StyleSheet.create({ empty: { height: 96 }, preview: { height: 200 } });
