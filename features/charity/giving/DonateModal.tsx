/*
 * Lays out the donation form: amount, summary, anonymity, message, consent and the donate button.
 * useGift owns the state and the request, and the child components receive its result as a single
 * gift object. Input flows back through change, after which the sums and the button's state are
 * computed again.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { CheckRow } from "core/ui/CheckRow";
import { Field } from "core/ui/Field";
import { FormField } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { ShortageNote } from "features/wallet";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CharityProject } from "../charityRecords";
import { goldGradient } from "../SevaScreen";
import { Consent } from "./Consent";
import { Summary } from "./Summary";
import { type GivingScreen, useGift } from "./useGift";

interface Props {
  project: CharityProject;
  screen: GivingScreen;
  visible: boolean;
  onClose: () => void;
}

/**
 * Kept as text because the amount field edits the same string in choices. Picking a preset thus
 * fills the field as if it had been typed.
 */
const presets = ["100", "500", "1000", "5000"] as const;

/**
 * Sheet for donating to a project. Keep it mounted while closed to preserve the input, with the project's id as its
 * `key`, so that the input doesn't carry over to another project.
 */
export function DonateModal({ project, screen, visible, onClose }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // Passing onClose as the success callback closes the sheet after a completed gift. A failed one
  // leaves it open with the input intact.
  const gift = useGift(project, screen, onClose);
  const { choices, change, amount, total } = gift;
  // This check must stay below the hooks. React needs the same hooks on every render, and running
  // useGift while hidden is what preserves the input.
  if (!visible) return null;
  // The preset is compared with the parsed amount, so typing 500 also selects the preset 500, and
  // an empty field, read as 0, selects none. The shortage note needs a known balance: a total of
  // 105 with a balance of 80 reports 25 missing. It also stays away after an unanswered request,
  // because isCovered is then true whatever the balance.
  return (
    <Sheet title={t("charity.donate.title")} onClose={onClose} tall height="85%">
      <ScrollView
        style={styles.fill}
        contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
        keyboardShouldPersistTaps="handled"
      >
        <View>
          <Text kind="heading" isHeading={false}>
            {project.title}
          </Text>
          <Text kind="label" tone="secondary">
            {project.organization.name}
          </Text>
        </View>
        <RadioGroup
          label={t("charity.donate.amountLabel")}
          value={String(amount)}
          options={presets}
          onChange={(preset) => change({ amount: preset })}
          solid
        />
        <FormField
          form={gift.form}
          name="amount"
          placeholder={t("charity.donate.customAmount")}
          keyboardType="number-pad"
          maxLength={10}
        />
        <Summary gift={gift} />
        <CheckRow
          title={t("charity.donate.anonymous")}
          value={choices.isAnonymous}
          onChange={(isAnonymous) => change({ isAnonymous })}
        />
        <Field
          value={choices.message}
          onChange={(message) => change({ message })}
          placeholder={t("charity.donate.message")}
          hint={t("charity.donate.messageHint")}
          multiline
          isLow
          maxLength={1000}
        />
        <Consent gift={gift} organization={project.organization.name || project.title} />
        {gift.isCovered || gift.balance === undefined ? null : (
          <ShortageNote missing={total - gift.balance} />
        )}
        <Button
          title={total > 0 ? t("charity.donate.submit", { total }) : t("charity.donate.submitNothing")}
          gradient={goldGradient}
          onPress={gift.give}
          busy={gift.isGiving}
          disabled={!gift.isReady}
        />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { gap: 16 } });
