import { type Json, list, text, whole } from "core/api/records";

export const moodCodes = ["calm", "anxious", "tired", "inspired", "heavy"] as const;
export const energyCodes = ["low", "medium", "high"] as const;
export const resultMoods = ["better", "same", "heavy"] as const;
export const assistantRequests = ["explain", "simplify", "alternative", "deepen", "support"] as const;
export type AssistantRequest = (typeof assistantRequests)[number];

/** These records keep the server's fields, including its texts for dates and formats. */
export interface PathToday {
  date: string;
  hasCheckin: boolean;
  hasReflection: boolean;
  step?: PathStep | null;
  state?: Partial<Record<"streakCurrent" | "streakBest" | "unlockCount" | "unlockTotal", number>>;
  /** Loaded from this device, because the server couldn't be reached. */
  isStale?: true;
}

export const readToday = (today: Json): PathToday => ({
  ...whole<PathToday>(today),
  ...(today.step && { step: readStep(today.step) }),
});

/** Whether all actions of the day are done. */
export const isDone = ({ hasCheckin, hasReflection, step }: PathToday): boolean =>
  hasCheckin && hasReflection && step?.status === "completed";

export interface PathStep {
  stepId: number;
  title: string;
  format: string;
  durationMin: number;
  instructions: string[];
  /** "assigned", "completed" or "skipped". */
  status: string;
  /** Section of the app that the step suggests. */
  suggestedServiceId?: string;
  suggestedServiceTitle?: string;
}

export const readStep = (step: Json): PathStep => ({
  ...whole<PathStep>(step),
  instructions: list(step.instructions, text),
});

export interface PathCheckin {
  moodCode: (typeof moodCodes)[number];
  energyCode: (typeof energyCodes)[number];
  availableMinutes: number;
  freeText: string;
  timezone: string;
}

export interface PathReflection {
  stepId: number;
  resultMood: (typeof resultMoods)[number];
  reflectionText: string;
}

export interface PathWeeklySummary {
  fromDate: string;
  toDate: string;
  /** In percent. */
  completionRate: number;
  completedDays: number;
  assignedDays: number;
  checkinDays: number;
  streakCurrent: number;
  streakBest: number;
  gentleSummary: string;
  days: PathWeekDay[];
}

export const readWeek = (week: Json): PathWeeklySummary => ({
  ...whole<PathWeeklySummary>(week),
  days: list(week.days, whole<PathWeekDay>),
});

export interface PathWeekDay {
  date: string;
  completed: boolean;
  hasCheckin: boolean;
}

/** Action that was done offline and is sent later. */
export type PathPendingAction =
  { type: "complete"; payload: { stepId: number } } | { type: "reflect"; payload: PathReflection };
