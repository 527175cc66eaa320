/*
 * Shows a book with the state of its download, and lets the user open, download or delete it.
 * Whether a copy exists comes from the parent, while the progress comes from a live value that all
 * downloads share. A long press and the icon button lead to the same dialog, which offers the one
 * action that fits the state. Both actions invalidate the list of saved books, through which the
 * card learns of the result.
 */
import { useTranslation } from "core/language/useTranslation";
import { useLiveValue } from "core/liveValue";
import { useAction } from "core/query/useAction";
import { formatFileSize } from "core/talk/formats";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import CloudCheck from "lucide-react-native/icons/cloud-check";
import CloudDownload from "lucide-react-native/icons/cloud-download";
import { StyleSheet, View } from "react-native";
import { savedBooksQuery } from "../libraryQueries";
import { offlineBookService, runningSaves, type SavedBook } from "../offline/offlineBookService";
import { getBookTitle, type ScriptureBook } from "../scripture";
import { BookFace } from "./BookFace";
import { SavingBar } from "./SavingBar";

interface Props {
  book: ScriptureBook;
  /** The downloaded copy, if there is one. */
  saved?: SavedBook;
  /**
   * Called on a short press on the face, but not for the icon button, which is its sibling.
   */
  onOpen: () => void;
}

export function LibraryBookCard({ book, saved, onOpen }: Props) {
  const { t, language } = useTranslation();
  const { colors, inks } = useTheme();
  // Read from the service and not kept in the card, so a running download is still shown after the
  // user has left the screen and come back. It is undefined if this book isn't being downloaded.
  const step = useLiveValue(runningSaves)?.[book.code];
  const { save, remove } = useCopy(book);

  const offer = async () => {
    // The choice carries the action itself, so the code after the dialog needn't check again
    // whether a copy exists.
    const choice = saved
      ? { value: remove, title: t("library.delete_offline"), danger: true }
      : { value: save, title: t("library.download") };
    const message = t(saved ? "library.saved_info" : "library.not_saved_info");
    const chosen = await dialog.choose({ title: getBookTitle(book, language), message, choices: [choice] });
    // Nothing runs if the dialog returns no choice.
    await chosen?.run();
  };
  return (
    <Card style={styles.card}>
      <Touchable onPress={onOpen} onLongPress={offer} style={styles.face}>
        <BookFace
          book={book}
          mark={saved ? <View style={[styles.dot, { backgroundColor: "#10B981" }]} /> : null}
        >
          {saved ? (
            <Text kind="caption" tone="accent">
              {`${formatFileSize(saved.sizeBytes, language)} • ${t("library.saved")}`}
            </Text>
          ) : null}
          {step ? <SavingBar step={step} /> : null}
        </BookFace>
      </Touchable>
      <IconButton
        icon={saved ? CloudCheck : CloudDownload}
        label={`${t(saved ? "library.saved" : "library.download")}: ${getBookTitle(book, language)}`}
        color={saved ? inks.success : colors.textSecondary}
        busy={!!step}
        onPress={offer}
      />
    </Card>
  );
}

/** Actions that download the book and delete the download. */
function useCopy(book: ScriptureBook) {
  const { t, language } = useTranslation();
  const invalidates = [savedBooksQuery.queryKey];
  const save = useAction(() => offlineBookService.saveBookOffline(book), {
    invalidates,
    // A failed download arrives here as false, because the service logs the error and resolves.
    // Without this check it would pass for a success.
    onSuccess: (isSaved) => {
      if (isSaved) return;
      // Names the book, because the user may be on another screen by then.
      const message = `${getBookTitle(book, language)}\n\n${t("library.save_error")}`;
      void dialog.alert({ title: t("library.error"), message });
    },
  });
  const remove = useAction(() => offlineBookService.removeBook(book.code), {
    invalidates,
    // Comes on top of the choice in the first dialog, so a deletion takes two answers.
    confirm: () =>
      dialog.confirm({
        title: t("library.delete_title"),
        message: t("library.delete_message"),
        yes: t("common.delete"),
        danger: true,
      }),
  });
  return { save, remove };
}

/**
 * The padding is on the face and not on the card, so that presses near the edge count too.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", padding: 0, gap: 0, paddingRight: 6 },
  face: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 16,
    paddingRight: 6,
    userSelect: "none", // or browsers would select the text on a long press
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
