import { useTranslation } from "core/language/useTranslation";
import { useSettings } from "core/settings/SettingsProvider";
import { IsFelt } from "core/ui/Pressable";
import { Row } from "core/ui/Row";
import Check from "lucide-react-native/icons/check";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { AIModel, ModelCategory } from "./modelCategories";

/** The models of one category, once its title has been pressed. */
export function ModelList({ category, models }: { category: ModelCategory; models: AIModel[] }) {
  const { t } = useTranslation();
  const { currentModel, selectModel, theme } = useSettings();
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Row
        title={`${t(`settings.${category}`)} (${models.length})`}
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      <IsFelt value={false}>
        {isOpen
          ? models.map(({ id, provider }) => {
              const isCurrent = id === currentModel;
              return (
                <View
                  key={`${provider} ${id}`}
                  style={[styles.model, isCurrent && { backgroundColor: `${theme.button}20` }]}
                >
                  <Row
                    title={id}
                    detail={provider}
                    selected={isCurrent}
                    onPress={() => selectModel(id, provider)}
                    end={isCurrent ? <Check size={20} strokeWidth={3} color={theme.accent} /> : <View />}
                  />
                </View>
              );
            })
          : null}
      </IsFelt>
    </View>
  );
}

const styles = StyleSheet.create({ model: { borderRadius: 14, paddingHorizontal: 12 } });
