import type { ReactNode } from "react";
import { ProblemCard } from "./kit/ProblemCard";
import { Waiting } from "./kit/Waiting";
import { ZevoCard } from "./kit/ZevoCard";
import type { ZevoBootstrap } from "./records/bootstrap";
import { useBootstrap } from "./useBootstrap";

interface Props {
  /** Shown below the loading or error card until the data have loaded. */
  until?: ReactNode;
  /** `isFresh` is true once the data have been fetched since this screen opened. */
  children: (bootstrap: ZevoBootstrap, isFresh: boolean) => ReactNode;
}

/** Renders its content when the player's data have loaded, with loading and error states. */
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
