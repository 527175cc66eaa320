import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { IconTile } from "core/ui/IconTile";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { type SupportPromptConfig, useSupportPrompt } from "features/charity";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { StyleSheet, View } from "react-native";
import { multimediaSupportService } from "./multimediaSupportService";
import { type SupportPlace, supportPlaces } from "./places";

/** Number of interactions before the lists show the request. */
const regular = 5;

/** Card that asks for a donation from time to time. Decides by itself when to show. */
export function MediaSupportCard({ place }: { place: SupportPlace }) {
  const { forRegulars, failed } = supportPlaces[place];
  const { prompt, answer } = useSupportPrompt({
    getConfig: multimediaSupportService.getSupportConfig,
    getLastAnswer: multimediaSupportService.getPromptCooldown,
    keepAnswer: multimediaSupportService.setPromptCooldown,
    isWelcome: async (userId) =>
      !forRegulars || (await multimediaSupportService.incrementInteractions(userId)) >= regular,
    failed,
  });
  return prompt ? <Request place={place} prompt={prompt} onAnswer={answer} /> : null;
}

interface Props {
  place: SupportPlace;
  prompt: SupportPromptConfig;
  /** Called after a donation, or when the user has declined. */
  onAnswer: () => void;
}

function Request({ place, prompt: { projectId, defaultAmount }, onAnswer }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const userId = useUserId();
  const { colors } = useTheme();
  const { title, text, thanks, karmaMessage } = supportPlaces[place];
  const amount = Math.max(1, defaultAmount || 20);
  const giving = useAction(
    () =>
      multimediaSupportService.donateToMultimedia(
        projectId,
        amount,
        false,
        karmaMessage,
        "support_prompt",
        place,
      ),
    {
      invalidates: [
        [userId, "wallet"],
        [userId, "donations"],
      ],
      onSuccess: () => {
        onAnswer();
        if (userId !== undefined) startCountingAnew(userId);
        void dialog.alert({ title: t("multimedia.support.thankYou"), message: t(thanks) });
      },
      onFailure: (error) => showFailure(error, "multimedia.support.failed"),
    },
  );
  return (
    <Card style={{ backgroundColor: colors.surface, borderColor: colors.accent }}>
      <View style={styles.row}>
        <IconTile icon={HeartHandshake} size={44} />
        <View style={styles.texts}>
          <Text kind="strong">{t(title)}</Text>
          <Text kind="label" tone="secondary">
            {t(text, { amount: format.amount(amount) })}
          </Text>
        </View>
      </View>
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("multimedia.support.later")}
          onPress={onAnswer}
          disabled={giving.isRunning}
          style={styles.button}
        />
        <Button
          title={t("multimedia.support.give")}
          onPress={giving.run}
          busy={giving.isRunning}
          style={styles.button}
        />
      </ButtonRow>
    </Card>
  );
}

function startCountingAnew(userId: number): void {
  multimediaSupportService
    .resetInteractions(userId)
    .catch((error) => log.failure("Failed to reset the count of media interactions:", error));
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flex: 1 },
  button: { minHeight: 44, paddingVertical: 6, paddingHorizontal: 6, borderRadius: 14 },
});
