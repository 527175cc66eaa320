import type { ReactNode } from "react";
import { ProblemCard } from "./kit/ProblemCard";
import { Waiting } from "./kit/Waiting";
import { ZevoCard } from "./kit/ZevoCard";
import type { ZevoBootstrap } from "./records/bootstrap";
import { useBootstrap } from "./useBootstrap";

interface Props {
  /** Stands below the wait, or the failure, for as long as there is nothing else. */
  until?: ReactNode;
  /** `isFresh` tells whether it was read for this screen, and not for an earlier one. */
  children: (bootstrap: ZevoBootstrap, isFresh: boolean) => ReactNode;
}

/** Draws what a player has once it is known, so that nobody takes a slow or broken line for an empty purse. */
export function WithBootstrap({ until, children }: Props) {
  const { bootstrap, isFresh, problem, refetch } = useBootstrap();
  const failure = <ProblemCard problem={problem} onRetry={refetch} />;
  if (bootstrap)
    return (
      <>
        {children(bootstrap, isFresh)}
        {failure}
      </>
    );
  return (
    <>
      {problem ? (
        failure
      ) : (
        <ZevoCard tone="gold">
          <Waiting />
        </ZevoCard>
      )}
      {until}
    </>
  );
}
