/*
 * Puts the list of stops above a single form that edits one of them or adds a new one. The form's
 * state lives in usePointForm, and the list and the fields both work through it: editing opens a
 * stop in the form, and deleting a stop tells the form to close it. The screen itself only moves
 * the scroll position between the two parts.
 */
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { scrollToPiece } from "core/ui/scrollToPiece";
import { ReadState } from "core/ui/states";
import { useRef } from "react";
import { type ScrollView, View } from "react-native";
import { ChannelScreen } from "../../ChannelScreen";
import { useTeamOnly } from "../useTeamOnly";
import { PointFields } from "./PointFields";
import { RoutePoints } from "./RoutePoints";
import { usePointForm } from "./usePointForm";

interface Props {
  channelId: number;
  /** The stop to edit at the start. */
  pointId?: number;
}

/** Editor of a preacher's route, for the channel's team. */
export default function ChannelRoadmapManageScreen({ channelId, pointId }: Props) {
  const { t } = useTranslation();
  const scroller = useRef<ScrollView>(null);
  const formPlace = useRef<View>(null);
  // True only if the screen was opened for a certain stop. It is a ref because changing it needs
  // no new render.
  const isFormAwaited = useRef(pointId !== undefined);
  const showForm = () => scrollToPiece(scroller.current, formPlace.current);
  // After a save the view returns to the top, where the list is.
  const showRoute = () => scroller.current?.scrollTo({ y: 0, animated: true });
  const team = useTeamOnly(channelId, "portal.channelRoadmapManage.alerts.accessDeniedText");
  const form = usePointForm(channelId, { first: pointId, onSaved: showRoute });
  const { values, query } = form;
  // The form's values may still be undefined here, and the check narrows them for PointFields. A
  // failed team query is shown ahead of the route's own state.
  if (!team.channel || !values)
    return (
      <ChannelScreen title={t("portal.channelRoadmapManage.headerTitle")}>
        <ReadState
          query={team.query.isError ? team.query : query}
          failedText={t("portal.channelRoadmapManage.alerts.loadFailed")}
        />
      </ChannelScreen>
    );
  return (
    <ChannelScreen
      scroll
      scroller={scroller}
      header={
        <Header
          title={t("portal.channelRoadmapManage.headerTitle")}
          detail={team.channel.title || t("portal.channelRoadmapManage.channelFallback")}
        />
      }
    >
      <RoutePoints
        channelId={channelId}
        points={query.data ?? []}
        onEdit={async (point) => {
          // Scrolls only if open resolves to a truthy value, so the view stays put when the stop
          // wasn't opened.
          if (await form.open(point.id)) showForm();
        }}
        onDeleted={form.close}
      />
      <View
        ref={formPlace}
        onLayout={() => {
          // The form is mounted only after loading, so its layout is the first moment it can be
          // scrolled to. Layout events come again whenever its size changes, and the flag keeps
          // those from moving the view.
          if (isFormAwaited.current) showForm();
          isFormAwaited.current = false;
        }}
      >
        <PointFields form={form} values={values} />
      </View>
    </ChannelScreen>
  );
}
