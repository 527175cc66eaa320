import { languageNames } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { RadioGroup } from "core/ui/RadioGroup";
import { Row } from "core/ui/Row";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import FileText from "lucide-react-native/icons/file-text";
import { useState } from "react";
import { documentLanguages } from "../legal/legalAddresses";
import type { AccountForm } from "./accountForm";

interface Props {
  form: AccountForm;
  onChange: (changes: Partial<Pick<AccountForm, "agrees" | "hasOpenedTerms" | "hasOpenedPrivacy">>) => void;
}

/** The agreement, and the two documents that have to be opened before. */
export function LegalDocuments({ form, onChange }: Props) {
  const { t, language } = useTranslation();
  const [documentLanguage, setDocumentLanguage] = useState(language);
  const terms = t("registration.termsOfUse");
  const privacy = t("registration.privacyPolicy");
  return (
    <Card>
      <SwitchRow
        title={t("registration.agreement")}
        value={form.agrees}
        onChange={(agrees) => onChange({ agrees })}
      />
      <Text kind="caption" tone="secondary">
        {t("registration.agreementPrefix")} <Text kind="label">{terms}</Text> {t("registration.and")}{" "}
        <Text kind="label">{privacy}</Text>.
      </Text>
      <RadioGroup
        label={t("registration.legalLanguage")}
        value={documentLanguage}
        options={documentLanguages}
        titleOf={(code) => languageNames[code]}
        onChange={setDocumentLanguage}
      />
      <DocumentRow
        title={terms}
        isOpened={form.hasOpenedTerms}
        onPress={() => {
          onChange({ hasOpenedTerms: true });
          open("LegalDocument", { type: "terms", language: documentLanguage });
        }}
      />
      <DocumentRow
        title={privacy}
        isOpened={form.hasOpenedPrivacy}
        onPress={() => {
          onChange({ hasOpenedPrivacy: true });
          open("LegalDocument", { type: "privacy", language: documentLanguage });
        }}
      />
      {form.hasOpenedTerms && form.hasOpenedPrivacy ? null : (
        <Text kind="caption" tone="warning">
          {t("registration.legalReadRequired")}
        </Text>
      )}
    </Card>
  );
}

interface DocumentProps {
  title: string;
  isOpened: boolean;
  onPress: () => void;
}

function DocumentRow({ title, isOpened, onPress }: DocumentProps) {
  return <Row icon={FileText} title={isOpened ? `${title} ✓` : title} onPress={onPress} />;
}
