import { FlashList } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { createSearch } from "core/words";
import Check from "lucide-react-native/icons/check";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Field } from "./Field";
import { FieldButton } from "./FieldButton";
import type { FieldFrameProps } from "./FieldFrame";
import { Row } from "./Row";
import { Sheet } from "./Sheet";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props<Value extends string> extends FieldFrameProps {
  label: string;
  /** "" while nothing is chosen. */
  value: Value | "";
  options: readonly Value[];
  onChange: (value: Value | "") => void;
  /** What people read for a value; the value itself unless given. */
  titleOf?: (value: Value) => string;
  placeholder?: string;
  /** Names an entry on top of the list that takes the choice back. */
  none?: string;
  /** Stands in the list as long as there is nothing to choose from. */
  emptyText?: string;
  busy?: boolean;
}

/** Longer lists can be searched. */
const shortList = 15;

/**
 * One of many values (a dropdown), from a list that comes up from the bottom. For two to four short ones take
 * `RadioGroup`.
 */
export function Select<Value extends string>(props: Props<Value>) {
  const { value, titleOf = String, placeholder, busy, label, error, hint, disabled } = props;
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FieldButton
        {...{ label, error, hint, disabled, placeholder, busy }}
        text={value && titleOf(value)}
        icon={ChevronDown}
        onPress={() => setOpen(true)}
      />
      {isOpen ? <Options {...props} onClose={() => setOpen(false)} /> : null}
    </>
  );
}

interface OptionsProps<Value extends string> extends Props<Value> {
  onClose: () => void;
}

function Options<Value extends string>(props: OptionsProps<Value>) {
  const { label, value, options, onChange, onClose, titleOf = String, none, emptyText } = props;
  const { colors } = useTheme();
  const choose = (chosen: Value | "") => {
    onClose();
    onChange(chosen);
  };
  const renderOption = (option: Value | "") => (
    <Row
      key={option}
      title={option ? titleOf(option) : (none ?? "")}
      tone={option ? "primary" : "secondary"}
      selected={option === value}
      end={option && option === value ? <Check size={20} color={colors.accent} /> : <View />}
      onPress={() => choose(option)}
    />
  );
  const all = none ? (["", ...options] as const) : options;
  const isLong = options.length > shortList;
  return (
    <Sheet title={label} onClose={onClose} tall={isLong}>
      {isLong ? (
        <LongList options={all} titleOf={titleOf} renderOption={renderOption} />
      ) : (
        all.map(renderOption)
      )}
      {options.length === 0 && emptyText ? (
        <Text tone="secondary" align="center" style={styles.empty}>
          {emptyText}
        </Text>
      ) : null}
    </Sheet>
  );
}

interface LongListProps<Value extends string> {
  options: readonly (Value | "")[];
  titleOf: (value: Value) => string;
  renderOption: (option: Value | "") => React.ReactElement;
}

function LongList<Value extends string>({ options, titleOf, renderOption }: LongListProps<Value>) {
  const { t } = useTranslation();
  const [search, setSearch] = useState("");
  const isWanted = createSearch(search);
  // By what people read, and by the value itself: a country by its English name, too.
  const found = search.trim()
    ? options.filter((option) => option && isWanted(titleOf(option), option))
    : options;
  return (
    <>
      <Field value={search} onChange={setSearch} placeholder={t("common.search")} autoCapitalize="none" />
      {found.length === 0 ? (
        <Text tone="secondary" align="center" style={styles.empty}>
          {t("common.nothingFound")}
        </Text>
      ) : null}
      <View style={styles.list}>
        <FlashList
          data={found}
          keyExtractor={String}
          renderItem={({ item }) => renderOption(item)}
          keyboardShouldPersistTaps="handled"
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  empty: { paddingVertical: 24 },
});
