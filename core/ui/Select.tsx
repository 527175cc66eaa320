/*
 * Shows the chosen value in a button that opens a sheet with the options. `Select` holds only
 * whether the sheet is open; the value belongs to the parent and changes through `onChange`.
 * `Options` builds the rows and hands them either directly to the sheet or, for many options, to
 * `LongList`, which adds a search and a virtualized list. Both ways share `renderOption`, so rows
 * look and act alike.
 */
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
  /** "" if nothing is selected. */
  value: Value | "";
  options: readonly Value[];
  /**
   * Called with "" when the clearing entry is chosen, and also when the current value is chosen
   * again.
   */
  onChange: (value: Value | "") => void;
  /** Label of a value; defaults to the value itself. */
  titleOf?: (value: Value) => string;
  placeholder?: string;
  /** Label of an additional first entry that clears the selection. */
  none?: string;
  /** Shown if there are no options. */
  emptyText?: string;
  busy?: boolean;
}

/** Longer lists have a search field. */
const shortList = 15;

/** Dropdown that opens a sheet with the options. For two to four short ones use `RadioGroup`. */
export function Select<Value extends string>(props: Props<Value>) {
  const { value, titleOf = String, placeholder, busy, label, error, hint, disabled } = props;
  // The sheet is mounted only while open, so the search text starts empty each time.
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
  // Closes the sheet before reporting the choice, so whatever `onChange` opens or navigates to
  // comes after the request to close.
  const choose = (chosen: Value | "") => {
    onClose();
    onChange(chosen);
  };
  // Handles the clearing entry "" as well, which takes its title from `none` and never gets a
  // check mark. The empty `View` matters: without an `end`, `Row` would draw its arrow.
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
  // The clearing entry is there even without options, in which case `emptyText` appears below it.
  const all = none ? (["", ...options] as const) : options;
  // Counts the real options only: 15 are listed directly, also with a clearing entry; 16 get the
  // search field.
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

/**
 * `options` may start with "", but `titleOf` is called only for real values.
 */
interface LongListProps<Value extends string> {
  options: readonly (Value | "")[];
  titleOf: (value: Value) => string;
  renderOption: (option: Value | "") => React.ReactElement;
}

function LongList<Value extends string>({ options, titleOf, renderOption }: LongListProps<Value>) {
  const { t } = useTranslation();
  // Kept here rather than in `Options`, so typing re-renders just the list and its field.
  const [search, setSearch] = useState("");
  // A blank search shows everything. Any other text also hides the clearing entry, as "" fails the
  // `option &&` check below.
  const isWanted = createSearch(search);
  // Searches both label and value, so that countries are also found by their English names.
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

/**
 * `list` fills the rest of the tall sheet, because a virtualized list needs a bounded height to
 * scroll.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  empty: { paddingVertical: 24 },
});
