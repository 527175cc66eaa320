import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { Sheet } from "core/ui/Sheet";
import { useState } from "react";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { type CirclePatch, videoCirclesService } from "../videoCirclesService";

interface Props {
  circle: VideoCircle;
  onSaved: (circle: VideoCircle) => void;
  onClose: () => void;
}

/** Corrects where a circle belongs. A field left empty changes nothing. */
export function EditCircleSheet({ circle, onSaved, onClose }: Props) {
  const { t } = useTranslation();
  const { city, matha, category } = circle;
  const [before] = useState({ city, matha, category });
  const [labels, setLabels] = useState(before);
  const userId = useUserId();
  const save = useAction(
    async () => onSaved(await videoCirclesService.updateCircle(circle.id, writePatch(labels))),
    {
      invalidates: [circlesKeys.feeds(userId)],
      whileOpen: true,
      onSuccess: onClose,
      onFailure: () =>
        void dialog.alert({ title: t("common.error"), message: t("videoCircles.failedUpdate") }),
    },
  );
  const field = (name: keyof typeof labels, placeholder: string) => (
    <Field
      label={placeholder}
      value={labels[name]}
      onChange={(text) => setLabels((now) => ({ ...now, [name]: text }))}
      maxLength={100}
    />
  );
  return (
    <Sheet
      title={t("videoCircles.editTitle")}
      onClose={onClose}
      isUnsaved={JSON.stringify(labels) !== JSON.stringify(before)}
      isSending={save.isRunning}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} disabled={save.isRunning} onPress={onClose} />
          <Button title={t("common.save")} busy={save.isRunning} onPress={save.run} />
        </ButtonRow>
      }
    >
      {field("city", t("registration.city"))}
      {field("matha", t("dating.madh"))}
      {field("category", t("ads.create.category"))}
    </Sheet>
  );
}

const writePatch = (labels: Required<CirclePatch>): CirclePatch =>
  Object.fromEntries(
    Object.entries(labels).flatMap(([name, text]) => (text.trim() ? [[name, text.trim()]] : [])),
  );
