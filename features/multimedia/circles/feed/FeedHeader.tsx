import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import type { FeedFilter } from "./feedFilter";
import { RoleChips } from "./RoleChips";
import { ScopeTabs } from "./ScopeTabs";

interface Props {
  filter: FeedFilter;
  onChange: (changes: Partial<FeedFilter>) => void;
  onOpenFilters: () => void;
  /** Called with the header's height. */
  onHeight: (height: number) => void;
}

/** Header that scrolls with the feed: scope, role filter, and buttons for the user's own circles. */
export function FeedHeader({ filter, onChange, onOpenFilters, onHeight }: Props) {
  const { t } = useTranslation();
  const { user } = useUser();
  return (
    <View style={styles.header} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      <View style={styles.top}>
        <Header
          title={t("videoCircles.title")}
          icon={Video}
          actions={
            <IconButton icon={SlidersHorizontal} label={t("videoCircles.filters")} onPress={onOpenFilters} />
          }
        />
      </View>
      {/* In their own row, because narrow phones and large font sizes leave no space next to the title. */}
      <View style={styles.ways}>
        {isStaff(user) ? (
          <Button
            kind="secondary"
            title={t("videoCircles.tariffs")}
            onPress={() => open("VideoTariffsAdminScreen")}
            style={styles.button}
          />
        ) : null}
        <Button
          kind="secondary"
          title={t("videoCircles.mine")}
          onPress={() => open("MyVideoCirclesScreen")}
          style={styles.button}
        />
      </View>
      <ScopeTabs value={filter.scope} onChange={(scope) => onChange({ scope })} />
      <RoleChips roles={filter.roles} onChange={(roles) => onChange({ roles })} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, ...column },
  // Cancels the list's padding, which the back button doesn't need.
  top: { marginHorizontal: -16, marginTop: -8 },
  ways: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 8 },
  button: { minHeight: 44, paddingHorizontal: 12, paddingVertical: 6 },
});
