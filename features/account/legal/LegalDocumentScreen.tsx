/*
 * Shows a legal document from texts shipped with the app and offers its version on the web. The
 * language is settled first, because the text, the label under the title and the web address all
 * depend on it. The server's settings only fill in values, so the document is readable before they
 * arrive or if they never do.
 */
import { languageNames } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import ExternalLink from "lucide-react-native/icons/external-link";
import { StyleSheet, View } from "react-native";
import type { AccountRoutes } from "../routes";
import { getLegalDocumentUrl, normalizeLanguageCode } from "./legalAddresses";
import { legalConfigService } from "./legalConfigService";
import { getLocalLegalDocument } from "./legalDocuments";

/** One of the three legal documents. Works without an account and offline. */
export default function LegalDocumentScreen({ type, language: wanted }: AccountRoutes["LegalDocument"]) {
  const { t, language: own } = useTranslation();
  // The language asked for wins over the app's own, and an empty one counts as not given.
  const language = normalizeLanguageCode(wanted || own);
  // The method is passed without its object, so it must not rely on "this".
  const config = useRead({ queryKey: ["legalConfig"], queryFn: legalConfigService.getPublicConfig });
  // The data are undefined until the settings are read, and the document then uses default values.
  // Section titles, and paragraphs within a section, serve as React keys below, so they must not
  // repeat.
  const { title, updatedAt, sections } = getLocalLegalDocument(type, language, config.data);

  const openWebVersion = useAction(async () => {
    // The person gets a message only when the address couldn't be opened.
    if (await openAddress(getLegalDocumentUrl(type, language))) return;
    await showProblem(t("common.tryAgain"));
  });

  return (
    <Screen variant="settings" header={<Header />} scroll>
      <View style={styles.top}>
        <Text kind="title" isTitle>
          {title}
        </Text>
        <Text kind="label" tone="secondary">
          {updatedAt} · {languageNames[language]}
        </Text>
      </View>
      {sections.map((section) => (
        <Card key={section.title} style={styles.section}>
          <Text kind="heading">{section.title}</Text>
          {section.paragraphs.map((paragraph) => (
            <Text key={paragraph} selectable>
              {paragraph}
            </Text>
          ))}
        </Card>
      ))}
      <Button
        kind="secondary"
        icon={ExternalLink}
        title={t("settings.legalWebVersion")}
        onPress={openWebVersion.run}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { gap: 4, paddingHorizontal: 4 },
  section: { padding: 18, gap: 12 },
});
