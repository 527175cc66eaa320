import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useTranslation } from "core/language/useTranslation";
import { useState, useSyncExternalStore } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Button } from "./Button";
import { type DialogRequest, openDialogs } from "./dialog";
import { Field } from "./Field";
import { Layer } from "./Layer";
import { Row } from "./Row";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

/** Draws the dialog whose turn it is. Stands once, at the root. */
export function DialogHost() {
  const request = useSyncExternalStore(openDialogs.subscribe, openDialogs.getFirst, openDialogs.getFirst);
  return request ? <Dialog key={request.id} request={request} /> : null;
}

function Dialog({ request }: { request: DialogRequest }) {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  const { title, message, answer } = request;
  const close = () => answer(undefined);
  return (
    <Layer onClose={close}>
      <KeyboardAwareContainer style={styles.ground}>
        <Pressable
          style={[StyleSheet.absoluteFill, styles.shade]}
          accessibilityLabel={t("common.close")}
          onPress={close}
        />
        <View
          role={request.kind === "alert" ? "alertdialog" : "dialog"}
          aria-label={title}
          accessibilityViewIsModal
          style={[
            styles.dialog,
            brand.shadows.medium,
            { backgroundColor: colors.background, borderColor: colors.border },
          ]}
        >
          <Text kind="title" align="center">
            {title}
          </Text>
          {message ? (
            <ScrollView style={styles.message}>
              <Text tone="secondary" align="center">
                {message}
              </Text>
            </ScrollView>
          ) : null}
          <Answers request={request} />
        </View>
      </KeyboardAwareContainer>
    </Layer>
  );
}

function Answers({ request }: { request: DialogRequest }) {
  const { t } = useTranslation();
  const { answer } = request;
  switch (request.kind) {
    case "alert":
      return <Button title={t("common.ok")} onPress={() => answer(undefined)} />;
    case "confirm":
      return (
        <View style={styles.buttons}>
          <Button
            title={request.yes}
            kind={request.danger ? "danger" : "primary"}
            onPress={() => answer(true)}
          />
          <Button title={request.no ?? t("common.cancel")} kind="quiet" onPress={() => answer(false)} />
        </View>
      );
    case "choose":
      return (
        <View>
          <ScrollView style={styles.choices}>
            {request.choices.map(({ value, title, icon, danger }) => (
              <Row
                key={title}
                title={title}
                icon={icon}
                tone={danger ? "danger" : "primary"}
                end={<View />}
                onPress={() => answer(value)}
              />
            ))}
          </ScrollView>
          <Button title={t("common.cancel")} kind="quiet" onPress={() => answer(undefined)} />
        </View>
      );
    case "ask":
      return <Question request={request} />;
  }
}

function Question({ request }: { request: DialogRequest & { kind: "ask" } }) {
  const { t } = useTranslation();
  const [value, setValue] = useState(request.value ?? "");
  return (
    <View style={styles.buttons}>
      <Field
        value={value}
        onChange={setValue}
        placeholder={request.placeholder ?? request.title}
        maxLength={request.maxLength}
        multiline={request.multiline}
        onSubmitEditing={request.multiline ? undefined : () => request.answer(value)}
        autoFocus
      />
      <Button title={request.yes ?? t("common.done")} onPress={() => request.answer(value)} />
      <Button title={t("common.cancel")} kind="quiet" onPress={() => request.answer(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  shade: { backgroundColor: "rgba(22, 14, 6, 0.5)" },
  dialog: {
    width: "100%",
    maxWidth: 380,
    maxHeight: "100%",
    borderRadius: 28,
    borderWidth: StyleSheet.hairlineWidth,
    padding: 24,
    gap: 14,
  },
  message: { flexGrow: 0, maxHeight: 280 },
  choices: { flexGrow: 0, maxHeight: 380 },
  buttons: { gap: 8 },
});
