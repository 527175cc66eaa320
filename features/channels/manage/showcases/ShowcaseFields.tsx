import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { FormField } from "core/ui/FormField";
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

export function ShowcaseFields({ form: showcase, values }: Props) {
  const { t } = useTranslation();
  const { id, save } = showcase;
  const form = showcase.formOf(values, showcase.change);
  const { change } = form;
  return (
    <>
      {id ? (
        <View style={styles.line}>
          <Text kind="strong" tone="accent" style={styles.fill}>
            {t("portal.channelManage.showcases.editMode", { id })}
          </Text>
          <Button
            kind="quiet"
            title={t("common.cancel")}
            onPress={() => showcase.close(id)}
            disabled={save.isRunning}
          />
        </View>
      ) : null}
      <FormField
        form={form}
        name="title"
        placeholder={t("portal.channelManage.placeholders.showcaseTitle")}
        maxLength={200}
      />
      <RadioGroup
        label={t("portal.channelManage.fields.showcaseType")}
        options={showcaseKinds}
        titleOf={(kind) => t(`portal.channelManage.showcaseKinds.${kind}`)}
        value={values.kind}
        onChange={(kind) => change({ kind })}
      />
      <FormField
        form={form}
        name="kind"
        placeholder={t("portal.channelManage.placeholders.customShowcaseKind")}
        autoCapitalize="none"
        maxLength={100}
      />
      <RadioGroup
        label={t("portal.channelManage.fields.filterMode")}
        options={modes}
        titleOf={(mode) => (mode === "json" ? "JSON" : t("portal.channelManage.fields.builder"))}
        value={values.mode}
        onChange={(mode) => change({ mode })}
      />
      {values.mode === "builder" ? (
        <FilterFields form={form} />
      ) : (
        <FormField
          form={form}
          name="filterJson"
          placeholder={t("portal.channelManage.placeholders.filterJson")}
          multiline
          autoCapitalize="none"
        />
      )}
      <FormField
        form={form}
        name="position"
        label={t("portal.channelManage.placeholders.position")}
        keyboardType="numbers-and-punctuation"
      />
      <Button
        kind={values.title ? "primary" : "secondary"}
        title={t(`portal.channelManage.actions.${id ? "saveShowcase" : "addShowcase"}`)}
        onPress={showcase.submit}
        busy={save.isRunning}
      />
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
