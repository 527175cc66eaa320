/*
 * Offers one chip for each entry of `assistantRequests` and passes the pressed one to `ask`. It
 * keeps no state of its own: `help` tells which request is running, and only that chip shows the
 * loading text, while all of them are disabled until it ends.
 */
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { Section } from "core/ui/Section";
import Feather from "lucide-react-native/icons/feather";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import Lightbulb from "lucide-react-native/icons/lightbulb";
import Mountain from "lucide-react-native/icons/mountain";
import Shuffle from "lucide-react-native/icons/shuffle";
import { StyleSheet, View } from "react-native";
import { assistantRequests } from "../pathRecords";
import type { StepHelp } from "./useHelp";

/**
 * Indexed by the request, which also ends the key of the chip's title: `explain` gives
 * `pathTracker.assistantActions.explain`. A new request needs both an icon here and a text there.
 */
const icons = {
  explain: Lightbulb,
  simplify: Feather,
  alternative: Shuffle,
  deepen: Mountain,
  support: HeartHandshake,
};

/**
 * `disabled` lets the parent lock the chips for a reason of its own, as `CurrentStep` does during
 * completion.
 */
export function Help({ help, disabled }: { help: StepHelp; disabled: boolean }) {
  const { t } = useTranslation();
  const { running, ask } = help;
  return (
    <Section title={t("pathTracker.assistantTitle")}>
      <View style={styles.requests}>
        {assistantRequests.map((request) => (
          <Chip
            key={request}
            icon={icons[request]}
            title={t(running === request ? "common.loading" : `pathTracker.assistantActions.${request}`)}
            disabled={disabled || running !== undefined}
            onPress={() => ask(request)}
          />
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({ requests: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
