import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import type { PostDraft } from "./postDraft";

interface Props {
  draft: PostDraft;
  onChange: (changes: Partial<PostDraft>) => void;
}

const types = ["none", "order_products", "book_service"] as const;

/** What readers can do right below the post, if anything. */
export function ButtonFields({ draft: { ctaType, ctaPayloadJson }, onChange }: Props) {
  const { t } = useTranslation();
  const examples: Record<string, string> = {
    order_products: t("portal.channelPostComposer.ctaPlaceholders.orderProducts"),
    book_service: t("portal.channelPostComposer.ctaPlaceholders.bookService"),
  };
  return (
    <>
      <RadioGroup
        label={t("portal.channelPostComposer.form.cta")}
        options={types}
        titleOf={(type) => t(`portal.channelPostComposer.ctaTypes.${type}`)}
        value={ctaType}
        onChange={(ctaType) => onChange({ ctaType })}
      />
      {ctaType === "none" ? null : (
        <Field
          label={t("portal.channelPostComposer.form.ctaPayload")}
          placeholder={examples[ctaType]}
          multiline
          autoCapitalize="none"
          value={ctaPayloadJson}
          onChange={(ctaPayloadJson) => onChange({ ctaPayloadJson })}
        />
      )}
    </>
  );
}
