import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { ShowcaseFields } from "./ShowcaseFields";
import { ShowcaseRow } from "./ShowcaseRow";
import { sortShowcases } from "./showcaseValues";
import { useShowcaseForm } from "./useShowcaseForm";
import { useShowcaseMoves } from "./useShowcaseMoves";

interface Props {
  channelId: number;
  /** Called when a showcase was opened in the form, which may be out of sight. */
  onOpen: () => void;
}

/** Manages a channel's showcases of products and services, and their order. */
export function ShowcaseBuilder({ channelId, onOpen }: Props) {
  const { t } = useTranslation();
  const form = useShowcaseForm(channelId);
  const move = useShowcaseMoves(channelId);
  const { values, query } = form;
  const showcases = sortShowcases(query.data ?? []);
  return (
    <Card style={{ gap: 14 }}>
      <Text kind="heading">{t("portal.channelManage.sections.showcases")}</Text>
      {values ? <ShowcaseFields form={form} values={values} /> : null}
      {showcases.length === 0 ? <PartState query={query} /> : null}
      {showcases.map((showcase, place) => (
        <ShowcaseRow
          key={showcase.ID}
          channelId={channelId}
          showcase={showcase}
          onUp={place > 0 ? () => move.run(showcases, place, -1) : undefined}
          onDown={place < showcases.length - 1 ? () => move.run(showcases, place, 1) : undefined}
          isMoving={move.isRunning}
          onEdit={async () => {
            if (await form.open(showcase.ID)) onOpen();
          }}
          onDeleted={() => form.close(showcase.ID)}
        />
      ))}
    </Card>
  );
}
