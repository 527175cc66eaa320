/*
 * Runs one kind of assistant request at a time for a step and keeps the latest answer for display.
 * A failure shows a message and leaves the earlier reply in place.
 */
import { useAction } from "core/query/useAction";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import type { AssistantRequest } from "../pathRecords";
import { pathTrackerService } from "../pathTrackerService";

export interface StepHelp {
  reply: string;
  /** The request that is running. */
  running?: AssistantRequest;
  ask: (request: AssistantRequest) => void;
}

/** The assistant's help with a step. Shows only the latest reply. */
export function useHelp(stepId: number): StepHelp {
  // Empty until the first answer, for which `CurrentStep` draws no card.
  const [reply, setReply] = useState("");
  const [request, setRequest] = useState<AssistantRequest>();
  const asking = useAction(
    (wanted: AssistantRequest) => {
      setRequest(wanted);
      return pathTrackerService.assistantHelp(stepId, wanted);
    },
    {
      whileOpen: true,
      onSuccess: (answer) => setReply(answer.reply),
      onFailure: (error) => showFailure(error, "pathTracker.assistantError"),
    },
  );
  // `request` keeps its value after the action ends, so it counts as running only together with
  // `isRunning`.
  return { reply, running: asking.isRunning ? request : undefined, ask: asking.run };
}
