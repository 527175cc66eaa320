/*
 * Renders a titled, paged list of opportunities as cards and tells its parent which card was
 * toggled. The list keeps no open state of its own: openId comes in through the props, a card's
 * toggle goes out through onOpen, and the parent has to pass the new id back for the change to
 * show. Header content, failure text and query also come from the parent, so different review
 * pages can share it.
 */
import { useTranslation } from "core/language/useTranslation";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ConnectScreen } from "../ConnectScreen";
import type { ConnectOpportunity } from "../connectRecords";
import { PageTitle } from "../PageTitle";
import { ReviewCard } from "./ReviewCard";

interface Props {
  title: string;
  subtitle: string;
  failedText: string;
  /**
   * Taken from PagedList's own props, so the two types can't drift apart.
   */
  query: ComponentProps<typeof PagedList>["query"];
  opportunities?: ConnectOpportunity[];
  /** Id of the opportunity whose applications are shown. */
  openId?: number;
  onOpen: (id: number | undefined) => void;
  /** Shown below the title. */
  children?: ReactNode;
}

export function ReviewList(props: Props) {
  const { title, subtitle, failedText, query, opportunities, openId, onOpen, children } = props;
  const { t } = useTranslation();
  return (
    <ConnectScreen name={title}>
      <PagedList
        query={query}
        items={opportunities}
        renderItem={(opportunity) => {
          // With openId 7, toggling card 7 reports undefined and closes it, while toggling card 9
          // reports 9. An undefined openId matches no card.
          const isOpen = opportunity.id === openId;
          return (
            <ReviewCard
              opportunity={opportunity}
              isOpen={isOpen}
              onToggle={() => onOpen(isOpen ? undefined : opportunity.id)}
            />
          );
        }}
        gap={14}
        failedText={failedText}
        header={
          <View style={styles.head}>
            <PageTitle title={title} subtitle={subtitle} />
            {children}
          </View>
        }
        empty={
          <Empty
            icon={ShieldCheck}
            title={t("portal.connect.moderation.emptyTitle")}
            body={t("portal.connect.moderation.emptyBody")}
          />
        }
      />
    </ConnectScreen>
  );
}

const styles = StyleSheet.create({ head: { gap: 12 } });
