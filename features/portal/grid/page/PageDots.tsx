/*
 * Draws one dot per page of the portal layout and a plus button behind them. Pressing a dot sets
 * the current page in the shared layout, and the dots redraw from that same state, so nothing is
 * stored here. The plus button asks for confirmation before the layout gets a new page.
 */
import { useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { useGround } from "../../home/background/ground";
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import { Glass } from "../Glass";

/** Page indicator of the grid: switches between pages and adds new ones. Hidden if there is only one page. */
export function PageDots() {
  const { t } = useTranslation();
  const { brand } = useTheme();
  const { isDark } = useGround();
  const { layout, currentPage, setCurrentPage, addNewPage } = usePortalLayout();
  // Stays below the hooks, which React needs to run in the same order on every render even as the
  // number of pages changes. The plus button disappears with the dots, so a second page can't be
  // added from here.
  if (layout.pages.length <= 1) return null;

  const askForPage = async () => {
    const isWanted = await dialog.confirm({
      title: t("portal.grid.newPageTitle"),
      message: t("portal.grid.newPageMessage"),
      yes: t("portal.grid.create"),
      no: t("portal.grid.cancel"),
    });
    // Runs only after the dialog has been answered, and a refusal leaves the layout as it is.
    if (isWanted) addNewPage();
  };
  // Shared by the idle dots and the dashed ring of the plus button, so that both stay visible on a
  // dark or light background.
  const faint = isDark ? "rgba(255,255,255,0.5)" : "rgba(42,36,26,0.35)";
  return (
    <Glass borderRadius={16} blur={10} style={styles.row}>
      {layout.pages.map(({ id }, index) => {
        // Pages are selected by position but keyed by id. The spoken number counts from one, so
        // index 0 is read as page 1.
        const isCurrent = index === currentPage;
        return (
          <Touchable
            key={id}
            label={t("portal.grid.page", { number: index + 1 })}
            selected={isCurrent}
            onPress={() => setCurrentPage(index)}
            style={styles.target}
          >
            <View
              style={
                isCurrent
                  ? [styles.current, { backgroundColor: brand.colors.primary }]
                  : [styles.dot, { backgroundColor: faint }]
              }
            />
          </Touchable>
        );
      })}
      <Touchable label={t("portal.grid.newPageTitle")} onPress={askForPage} style={styles.target}>
        <View style={[styles.add, { borderColor: faint }]}>
          <Plus size={11} color={isDark ? "#FFFFFF" : brand.colors.text} />
        </View>
      </Touchable>
    </Glass>
  );
}

/**
 * The dots are 8 and 6 wide inside targets of at least 28, so changing the page doesn't shift the
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", paddingHorizontal: 6 },
  // Smaller than the usual touch target, or the indicator would cost a row of tiles.
  target: { minWidth: 28, minHeight: 30, alignItems: "center", justifyContent: "center" },
  current: { width: 8, height: 8, borderRadius: 4 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  add: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 1,
    borderStyle: "dashed",
    alignItems: "center",
    justifyContent: "center",
  },
});
