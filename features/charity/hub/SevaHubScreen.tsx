/*
 * Shows the charity projects in a paged list whose cards either open the details screen or start a
 * donation. The projects query goes to the list both as its state and as its rows. Pressing donate
 * runs giveTo, which puts the project among the mounted sheets and makes its sheet the visible
 * one. Closing a sheet clears only the visible id, so the sheet stays mounted.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { useProjects } from "../charityQueries";
import type { CharityProject } from "../charityRecords";
import { DonateModal } from "../giving/DonateModal";
import { SevaScreen } from "../SevaScreen";
import { HubHeader } from "./HubHeader";
import { ProjectCard } from "./ProjectCard";
import { ProjectsSkeleton } from "./ProjectsSkeleton";

/** List of charity projects. */
export default function SevaHubScreen() {
  const { t } = useTranslation();
  const projects = useProjects();
  // Two columns from a width of 760 on; 759 passes undefined and leaves the layout to the list.
  // The hook renders again when the window is resized or turned.
  const isWide = useWindowDimensions().width >= 760;
  /** Each opened project keeps its own sheet, which preserves the input. */
  const [chosen, setChosen] = useState<CharityProject[]>([]);
  // Id of the project whose sheet is visible. Undefined hides them all without unmounting any.
  const [givingTo, setGivingTo] = useState<number>();
  const giveTo = (project: CharityProject) => {
    // Removes an earlier entry with the same id first, since the ids serve as keys below and must
    // be unique. With 3 and 5 chosen, giving to 3 again yields 5, 3, and the sheet of 3 gets the
    // newer project object.
    setChosen([...chosen.filter(({ id }) => id !== project.id), project]);
    setGivingTo(project.id);
  };
  return (
    <SevaScreen header={<HubHeader />}>
      <PagedList
        query={projects}
        items={projects.data}
        renderItem={(project) => (
          <ProjectCard
            project={project}
            onOpen={() => open("SevaProjectDetails", { projectId: project.id })}
            onDonate={() => giveTo(project)}
          />
        )}
        columns={isWide ? 2 : undefined}
        gap={16}
        header={<GodModeStatusBanner />}
        loading={<ProjectsSkeleton />}
        failedText={t("charity.hub.loadFailed")}
        empty={<Empty icon={HeartHandshake} title={t("charity.hub.empty")} />}
      />
      {chosen.map((project) => (
        <DonateModal
          key={project.id}
          project={project}
          screen="SevaHub"
          visible={givingTo === project.id}
          onClose={() => setGivingTo(undefined)}
        />
      ))}
    </SevaScreen>
  );
}
