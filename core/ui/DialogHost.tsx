import { useTranslation } from "core/language/useTranslation";
import { useLiveValue } from "core/liveValue";
import { useId, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "./Button";
import { DialogCard } from "./DialogCard";
import { type DialogRequest, openDialogs } from "./dialog";
import { Field } from "./Field";
import { useFrontMode } from "./FrontMode";
import { Row } from "./Row";
import { Text } from "./Text";
import { Look } from "./useTheme";

/** Renders the first dialog in the queue. Mounted once, at the root. */
export function DialogHost() {
  const request = useLiveValue(openDialogs).at(0);
  const mode = useFrontMode();
  if (!request) return null;
  return (
    <Look value={mode}>
      <Dialog key={request.id} request={request} />
    </Look>
  );
}

function Dialog({ request }: { request: DialogRequest }) {
  const { kind, title, message, answer } = request;
  const messageId = useId();
  return (
    <DialogCard
      title={title}
      isAlert={kind === "alert"}
      messageId={message && messageId}
      onClose={() => answer(undefined)}
    >
      {message ? (
        <ScrollView nativeID={messageId} style={styles.message}>
          {/* Lists and paragraphs are hard to read when centered. */}
          <Text tone="secondary" align={message.includes("\n") ? "left" : "center"}>
            {message}
          </Text>
        </ScrollView>
      ) : null}
      <Answers request={request} />
    </DialogCard>
  );
}

function Answers({ request }: { request: DialogRequest }) {
  const { t } = useTranslation();
  const { answer } = request;
  switch (request.kind) {
    case "alert":
      return <Button title={request.ok ?? t("common.ok")} onPress={() => answer(undefined)} />;
    case "confirm":
      return <Confirmation request={request} />;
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

function Confirmation({ request }: { request: DialogRequest & { kind: "confirm" } }) {
  const { t } = useTranslation();
  const { yes, no = t("common.cancel"), danger, isOffer, answer } = request;
  return (
    <View style={[styles.buttons, isOffer && styles.offer]}>
      <Button
        title={yes}
        kind={isOffer ? "quiet" : danger ? "danger" : "primary"}
        onPress={() => answer(true)}
      />
      <Button title={no} kind={isOffer ? "primary" : "quiet"} onPress={() => answer(false)} />
    </View>
  );
}

function Question({ request }: { request: DialogRequest & { kind: "ask" } }) {
  const { t } = useTranslation();
  const [value, setValue] = useState(request.value ?? "");
  const change = (text: string) => {
    setValue(text);
    request.onType?.(text);
  };
  return (
    <View style={styles.buttons}>
      <Field
        value={value}
        onChange={change}
        placeholder={request.placeholder ?? request.title}
        maxLength={request.maxLength}
        multiline={request.multiline}
        onSubmitEditing={request.multiline ? undefined : () => request.answer(value)}
        autoFocus
      />
      <Button title={request.yes ?? t("common.done")} onPress={() => request.answer(value)} />
      <Button
        title={request.skip ?? t("common.cancel")}
        kind="quiet"
        onPress={() => request.answer(request.skip ? "" : undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // A half-visible line shows that there is more to scroll.
  message: { flexGrow: 0, maxHeight: 288 },
  choices: { flexGrow: 0, maxHeight: 380 },
  buttons: { gap: 8 },
  offer: { flexDirection: "column-reverse" },
});
