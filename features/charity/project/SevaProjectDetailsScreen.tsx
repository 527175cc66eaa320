/*
 * Loads a project by its id and shows its page, or else a plain screen with the loading, failed or
 * not found state. The page stacks the cover, the facts, the evidence and the donations in one
 * scroll view, with the donate button fixed in the footer. The evidence wall and the feed run
 * their own queries from the project's id, so they start once the project is there. Pulling to
 * refresh reaches them through the shared query cache.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { CoverScroll } from "core/ui/CoverScroll";
import { Empty, ReadState } from "core/ui/states";
import SearchX from "lucide-react-native/icons/search-x";
import { useState } from "react";
import { charityKeys, useProject } from "../charityQueries";
import type { CharityProject } from "../charityRecords";
import { DonateModal } from "../giving/DonateModal";
import { goldGradient, SevaScreen } from "../SevaScreen";
import { Cover } from "./Cover";
import { EvidenceWall } from "./EvidenceWall";
import { KarmaFeed } from "./KarmaFeed";
import { About, Funding, Impact, Names } from "./ProjectFacts";

/** Details of a charity project. */
export default function SevaProjectDetailsScreen({ projectId }: { projectId: number }) {
  const { t } = useTranslation();
  const project = useProject(projectId);
  // Checked before anything else, so the page stays up as long as there is data, even if a later
  // reload fails.
  if (project.data) return <ProjectPage project={project.data} />;
  // Null is an answer without a project, whereas undefined means loading or failed and goes to
  // ReadState. An id of 0 or NaN is reported as not found without waiting for an answer.
  return (
    <SevaScreen title="" name={t("charity.myDonations.project")}>
      {project.data === null || !projectId ? (
        <Empty icon={SearchX} title={t("charity.project.notFound")} />
      ) : (
        <ReadState query={project} failedText={t("charity.project.loadFailed")} />
      )}
    </SevaScreen>
  );
}

/**
 * A component of its own because the one above returns early: these hooks run only once there is a
 * project. The sheet stays mounted and is merely shown or hidden.
 */
function ProjectPage({ project }: { project: CharityProject }) {
  const { t } = useTranslation();
  const [isGiving, setGiving] = useState(false);
  const cache = useQueryClient();
  const userId = useUserId();
  // Keys match by prefix, so this marks all of the user's queries below charityKeys.all as stale
  // and reloads those in use. The returned promise lets the caller wait for the reload.
  const refresh = () => cache.invalidateQueries({ queryKey: charityKeys.all(userId) });
  return (
    <SevaScreen
      footer={
        <Button
          title={t("charity.hub.donate").toUpperCase()}
          gradient={goldGradient}
          onPress={() => setGiving(true)}
        />
      }
    >
      <CoverScroll
        title={project.title}
        cover={<Cover address={project.coverUrl} />}
        onRefresh={refresh}
        onBack={() => goBackOr("SevaHub")}
      >
        <Names project={project} />
        <Funding project={project} />
        <Impact project={project} />
        <About project={project} />
        <EvidenceWall projectId={project.id} />
        <KarmaFeed projectId={project.id} />
      </CoverScroll>
      <DonateModal
        project={project}
        screen="SevaProjectDetails"
        visible={isGiving}
        onClose={() => setGiving(false)}
      />
    </SevaScreen>
  );
}
