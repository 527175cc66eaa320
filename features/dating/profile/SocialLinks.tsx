/*
 * Edits the social links of a profile form, one card for each link. The list is kept in the form's
 * values, not in this component: adding a link or changing one in its card ends in `change`, which
 * puts a whole new array into the form.
 */
import { useTranslation } from "core/language/useTranslation";
import { newKey } from "core/query/sameRecords";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { ChipRow } from "core/ui/ChipRow";
import { Field } from "core/ui/Field";
import type { Form } from "core/ui/FormField";
import { type FormRow, FormRows } from "core/ui/FormRows";
import { Section } from "core/ui/Section";
import Plus from "lucide-react-native/icons/plus";
import { DATING_SOCIAL_PLATFORMS, type EditedLink } from "./profileValues";

/** Links to the person's profiles elsewhere. */
export function SocialLinks({ form }: { form: Form<{ links: EditedLink[] }> }) {
  const { t } = useTranslation();
  const { links } = form.values;
  const change = (links: EditedLink[]) => form.change({ links });
  // The key identifies the row until the link gets an id. A link whose address stays blank is left
  // out by writeProfileValues, so an added card that is never filled in does no harm.
  const add = () => change([...links, { key: newKey(), platform: "vk", url: "", visible: true }]);
  return (
    <Section title={t("dating.socialLinks")}>
      <FormRows rows={links} onChange={change}>
        {(row) => <LinkCard {...row} />}
      </FormRows>
      <Button kind="secondary" icon={Plus} title={t("dating.addSocialLink")} onPress={add} />
    </Section>
  );
}

function LinkCard({ row: link, change, remove }: FormRow<EditedLink>) {
  const { t } = useTranslation();
  return (
    <Card style={{ gap: 12 }}>
      <ChipRow
        options={platforms}
        value={link.platform}
        onChange={(platform) => change({ platform })}
        solid
      />
      <Field
        value={link.url}
        onChange={(url) => change({ url })}
        placeholder={t("dating.socialLinkPlaceholder")}
        keyboardType="url"
        autoCapitalize="none"
      />
      <Button kind="quiet" title={t("common.delete")} onPress={remove} />
    </Card>
  );
}

/**
 * Built once, when the module loads. The cast widens the values to plain strings, and the
 * platform's stored name is also its title, without translation.
 */
const platforms = DATING_SOCIAL_PLATFORMS.map((platform) => ({ value: platform as string, title: platform }));
