/*
 * Shows the switch for the consent and a row for each document, and records in the account form
 * which documents were opened. The consent and both marks belong to the parent's form; only the
 * language of the documents is kept here. A warning stays until both documents have been opened.
 */
import { languageNames } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import type { Form } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Row } from "core/ui/Row";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import FileText from "lucide-react-native/icons/file-text";
import { useState } from "react";
import { documentLanguages } from "../legal/legalAddresses";
import type { AccountForm } from "./accountForm";

interface Props {
  form: Form<Pick<AccountForm, "agrees" | "hasOpenedTerms" | "hasOpenedPrivacy">>;
}

/** Consent to the two documents, which have to be opened first. */
export function LegalDocuments({ form: { values, change } }: Props) {
  const { t, language } = useTranslation();
  // The app's language is only the initial choice, and a later change of it doesn't reach this
  // state. CreateAccount therefore uses the language as key, which mounts the card anew; the marks
  // survive that, as they are in the form.
  const [documentLanguage, setDocumentLanguage] = useState(language);
  const terms = t("registration.termsOfUse");
  const privacy = t("registration.privacyPolicy");
  return (
    <Card>
      <SwitchRow
        title={t("registration.agreement")}
        value={values.agrees}
        onChange={(agrees) => change({ agrees })}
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
        isOpened={values.hasOpenedTerms}
        onPress={() => {
          // Marks the document when its row is pressed, whatever the user then does on its screen.
          // The language plays no part: opening the terms in one language is enough for all.
          change({ hasOpenedTerms: true });
          open("LegalDocument", { type: "terms", language: documentLanguage });
        }}
      />
      <DocumentRow
        title={privacy}
        isOpened={values.hasOpenedPrivacy}
        onPress={() => {
          // Has a mark of its own, so opening the terms twice doesn't stand in for the privacy
          // policy.
          change({ hasOpenedPrivacy: true });
          open("LegalDocument", { type: "privacy", language: documentLanguage });
        }}
      />
      {values.hasOpenedTerms && values.hasOpenedPrivacy ? null : (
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
  // The row can still be pressed after the check mark appears, for instance to read the document
  // in another language.
  return <Row icon={FileText} title={isOpened ? `${title} ✓` : title} onPress={onPress} />;
}
