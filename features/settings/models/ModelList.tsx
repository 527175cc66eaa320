/*
 * Lists the models of one category under a row that shows their number and opens or closes the
 * list. Whether it is open is local state, while the chosen model comes from the shared setting
 * currentModel. Pressing a model calls selectModel, and the mark moves when that setting changes,
 * in each open list that contains the model.
 */
import { useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { HapticFeedback } from "core/ui/Pressable";
import { Row } from "core/ui/Row";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { AIModel, ModelCategory } from "./modelCategories";

/** Models of a category, collapsed by default. */
export function ModelList({ category, models }: { category: ModelCategory; models: AIModel[] }) {
  const { t } = useTranslation();
  const { colors } = useTheme().brand;
  const currentModel = useSetting("currentModel");
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Row
        title={`${t(`settings.${category}`)} (${models.length})`}
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      <HapticFeedback value={false}>
        {isOpen
          ? models.map(({ id, provider }) => {
              // The key joins provider and id, so the same id from two providers still gives two
              // keys. The tint appends "20" as the alpha byte, 32 of 255 or about 13%, which needs
              // a primary colour written as six hex digits.
              const isCurrent = id === currentModel;
              return (
                <View
                  key={`${provider} ${id}`}
                  style={[styles.model, isCurrent && { backgroundColor: `${colors.primary}20` }]}
                >
                  <Row
                    title={id}
                    detail={provider}
                    selected={isCurrent}
                    onPress={() => settingChanges.selectModel(id, provider)}
                    end={isCurrent ? <Check size={20} strokeWidth={3} color={colors.secondary} /> : <View />}
                  />
                </View>
              );
            })
          : null}
      </HapticFeedback>
    </View>
  );
}

const styles = StyleSheet.create({ model: { borderRadius: 14, paddingHorizontal: 12 } });
