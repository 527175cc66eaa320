import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { FilterFields } from "./FilterFields";
import { type ShowcaseValues, showcaseKinds } from "./showcaseValues";
import type { ShowcaseForm } from "./useShowcaseForm";

const modes = ["builder", "json"] as const;

interface Props {
  form: ShowcaseForm;
  values: ShowcaseValues;
}

export function ShowcaseFields({ form, values }: Props) {
  const { t } = useTranslation();
  const { id, change, save } = form;
  return (
    <>
      {id ? (
        <View style={styles.line}>
          <Text kind="strong" tone="accent" style={styles.fill}>
            {t("portal.channelManage.showcases.editMode", { id })}
          </Text>
          <Button kind="quiet" title={t("common.cancel")} onPress={form.reset} disabled={save.isRunning} />
        </View>
      ) : null}
      <Field
        placeholder={t("portal.channelManage.placeholders.showcaseTitle")}
        maxLength={200}
        value={values.title}
        onChange={(title) => change({ title })}
      />
      <RadioGroup
        label={t("portal.channelManage.fields.showcaseType")}
        options={showcaseKinds}
        titleOf={(kind) => t(`portal.channelManage.showcaseKinds.${kind}`)}
        value={values.kind}
        onChange={(kind) => change({ kind })}
      />
      <Field
        placeholder={t("portal.channelManage.placeholders.customShowcaseKind")}
        autoCapitalize="none"
        maxLength={100}
        value={values.kind}
        onChange={(kind) => change({ kind })}
      />
      <RadioGroup
        label={t("portal.channelManage.fields.filterMode")}
        options={modes}
        titleOf={(mode) => (mode === "json" ? "JSON" : t("portal.channelManage.fields.builder"))}
        value={values.mode}
        onChange={(mode) => change({ mode })}
      />
      {values.mode === "builder" ? (
        <FilterFields values={values} onChange={change} />
      ) : (
        <Field
          placeholder={t("portal.channelManage.placeholders.filterJson")}
          multiline
          autoCapitalize="none"
          value={values.filterJson}
          onChange={(filterJson) => change({ filterJson })}
        />
      )}
      <Field
        label={t("portal.channelManage.placeholders.position")}
        keyboardType="numbers-and-punctuation"
        value={values.position}
        onChange={(position) => change({ position })}
      />
      <Button
        kind={values.title ? "role" : "secondary"}
        title={t(`portal.channelManage.actions.${id ? "saveShowcase" : "addShowcase"}`)}
        onPress={form.submit}
        busy={save.isRunning}
      />
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
