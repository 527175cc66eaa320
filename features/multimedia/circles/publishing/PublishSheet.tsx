/*
 * Collects the labels for a picked video and hands them to `onPublish`; it uploads nothing itself.
 * The labels start from those of an earlier attempt, if the draft has them, or else from the
 * user's profile. A rule decides whether the user picks a tradition freely or is bound to the one
 * in `rule.own`, and both the radio group and `publish` follow it.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceText } from "core/location/usePlaceText";
import { useUser } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Sheet } from "core/ui/Sheet";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { DATING_TRADITIONS } from "features/account";
import { useState } from "react";
import { circleCategories, useCategoryTitle } from "../categories";
import { readTraditionRule, type TraditionRule } from "../traditionRule";
import type { CircleDraft, CircleLabels } from "./outgoingCircles";

interface Props {
  draft: CircleDraft;
  /** Disables publishing while another circle is being uploaded. */
  isBusy: boolean;
  onPublish: (labels: CircleLabels) => void;
  onClose: () => void;
}

/** Form for city, tradition and category of a new circle. */
export function PublishSheet({ draft, isBusy, onPublish, onClose }: Props) {
  const { t } = useTranslation();
  const titleOf = useCategoryTitle();
  const { user } = useUser();
  const rule = readTraditionRule(user);
  // Kept from the first render as the baseline for `isUnsaved`, even if the profile changes
  // meanwhile. A retried draft with other labels therefore counts as unsaved from the start.
  const [before] = useState<CircleLabels>({ city: user?.city ?? "", matha: rule.own, category: "" });
  const [labels, setLabels] = useState(draft.labels ?? before);
  const { video } = draft;
  // The spread keeps the key order city, matha, category, on which the `JSON.stringify` comparison
  // in `isUnsaved` depends.
  const change = (changes: Partial<CircleLabels>) => setLabels((now) => ({ ...now, ...changes }));
  const city = usePlaceText(labels.city, (city) => change({ city }));

  const publish = () => {
    // Bound users publish under `rule.own` whatever `labels.matha` holds, since a stored draft may
    // carry an older value.
    const tradition = rule.isFree ? labels.matha.trim() : rule.own;
    // Reports one gap at a time, the tradition first. The city may stay empty.
    const missing = !tradition
      ? "videoCircles.requiredMatha"
      : !labels.category
        ? "videoCircles.requiredCategory"
        : undefined;
    if (missing) void showProblem(t(missing));
    else onPublish({ ...labels, matha: tradition });
  };

  return (
    <Sheet
      title={t("videoCircles.publishTitle")}
      onClose={onClose}
      isUnsaved={JSON.stringify(labels) !== JSON.stringify(before)}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} disabled={isBusy} onPress={onClose} />
          <Button
            title={t("videoCircles.publishBtn")}
            busy={isBusy}
            disabled={!rule.isFree && !rule.own}
            onPress={publish}
          />
        </ButtonRow>
      }
    >
      <Text kind="caption" tone="secondary" lines={1}>
        {video.name || t("chat.uploading")}
      </Text>
      <Field
        value={city.text}
        placeholder={t("videoCircles.cityPlaceholder")}
        onChange={city.type}
        maxLength={100}
      />
      <Tradition rule={rule} value={labels.matha} onChange={(matha) => change({ matha })} />
      <RadioGroup
        label={t("videoCircles.categoryLabel")}
        value={labels.category}
        options={circleCategories}
        titleOf={titleOf}
        onChange={(category) => change({ category: category === labels.category ? "" : category })}
      />
    </Sheet>
  );
}

interface TraditionProps {
  rule: TraditionRule;
  value: string;
  onChange: (tradition: string) => void;
}

function Tradition({ rule, value, onChange }: TraditionProps) {
  const { t } = useTranslation();
  // Matches the condition that disables the publish button, so the user learns why it can't be
  // pressed.
  if (!rule.isFree && !rule.own) return <Text tone="warning">{t("videoCircles.profileMathaRequired")}</Text>;
  // A tap on the selected tradition clears it if the choice is free. Bound users get a single
  // option, whose taps do nothing.
  return (
    <RadioGroup
      label={t("videoCircles.mathaLabel")}
      value={rule.isFree ? value : rule.own}
      options={rule.isFree ? DATING_TRADITIONS : [rule.own]}
      onChange={(tradition) => rule.isFree && onChange(tradition === value ? "" : tradition)}
    />
  );
}
