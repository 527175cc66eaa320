import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { ChipRow } from "core/ui/ChipRow";
import { Field } from "core/ui/Field";
import type { Form } from "core/ui/FormField";
import { Section } from "core/ui/Section";
import Plus from "lucide-react-native/icons/plus";
import { DATING_SOCIAL_PLATFORMS, type EditedLink } from "./profileValues";

/** Links to the person's profiles elsewhere. */
export function SocialLinks({ form }: { form: Form<{ links: EditedLink[] }> }) {
  const { t } = useTranslation();
  const { links } = form.values;
  const change = (links: EditedLink[]) => form.change({ links });
  const add = () => change([...links, { key: `new ${Date.now()}`, platform: "vk", url: "", visible: true }]);
  return (
    <Section title={t("dating.socialLinks")}>
      {links.map((link) => (
        <LinkCard
          key={link.key}
          link={link}
          onChange={(changes) =>
            change(links.map((other) => (other === link ? { ...link, ...changes } : other)))
          }
          onRemove={() => change(links.filter((other) => other !== link))}
        />
      ))}
      <Button kind="secondary" icon={Plus} title={t("dating.addSocialLink")} onPress={add} />
    </Section>
  );
}

interface CardProps {
  link: EditedLink;
  onChange: (changes: Partial<EditedLink>) => void;
  onRemove: () => void;
}

function LinkCard({ link, onChange, onRemove }: CardProps) {
  const { t } = useTranslation();
  return (
    <Card style={{ gap: 12 }}>
      <ChipRow
        options={platforms}
        value={link.platform}
        onChange={(platform) => onChange({ platform })}
        solid
      />
      <Field
        value={link.url}
        onChange={(url) => onChange({ url })}
        placeholder={t("dating.socialLinkPlaceholder")}
        keyboardType="url"
        autoCapitalize="none"
      />
      <Button kind="quiet" title={t("common.delete")} onPress={onRemove} />
    </Card>
  );
}

const platforms = DATING_SOCIAL_PLATFORMS.map((platform) => ({ value: platform as string, title: platform }));
