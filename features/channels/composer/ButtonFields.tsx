/*
 * Lets the author choose the kind of button a post carries and enter its payload. Both values live
 * in the form passed in, so this component keeps no state of its own.
 */
import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import type { PostDraft } from "./postDraft";

/**
 * Each value also ends a translation key under ctaTypes, so a new one needs a title there and an
 * entry in the examples below.
 */
const types = ["none", "order_products", "book_service"] as const;

/** Fields of the post's call-to-action button. */
export function ButtonFields({ form }: { form: Form<PostDraft> }) {
  const { t } = useTranslation();
  const { ctaType } = form.values;
  const examples: Record<string, string> = {
    order_products: t("portal.channelPostComposer.ctaPlaceholders.orderProducts"),
    book_service: t("portal.channelPostComposer.ctaPlaceholders.bookService"),
  };
  // Choosing "none" hides the payload field but leaves ctaPayloadJson in the form as it was.
  return (
    <>
      <RadioGroup
        label={t("portal.channelPostComposer.form.cta")}
        options={types}
        titleOf={(type) => t(`portal.channelPostComposer.ctaTypes.${type}`)}
        value={ctaType}
        onChange={(ctaType) => form.change({ ctaType })}
      />
      {ctaType === "none" ? null : (
        <FormField
          form={form}
          name="ctaPayloadJson"
          label={t("portal.channelPostComposer.form.ctaPayload")}
          placeholder={examples[ctaType]}
          multiline
          autoCapitalize="none"
        />
      )}
    </>
  );
}
