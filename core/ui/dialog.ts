import { createLiveValue } from "core/liveValue";
import type { LucideIcon } from "lucide-react-native";

interface Words {
  title: string;
  message?: string;
}

interface Choice<Value> {
  value: Value;
  title: string;
  icon?: LucideIcon;
  /** Marks what can't be undone. */
  danger?: boolean;
}

interface AlertWords extends Words {
  /** What the button says in place of "OK". */
  ok?: string;
  /** Makes way for the next dialog: it tells only how things stand until then. */
  isPassing?: boolean;
  /** Takes the message back. */
  signal?: AbortSignal;
}

interface ConfirmWords extends Words {
  /** What the button does: "Delete", not "Yes". */
  yes: string;
  no?: string;
  danger?: boolean;
  /** Yes is only offered: most people want to go back to what they were doing, so that is the button that stands out. */
  isOffer?: boolean;
  /** Takes the question back, which then counts as answered with no. */
  signal?: AbortSignal;
}

interface Question extends Words {
  yes?: string;
  /** Offers, in place of "Cancel", to answer with nothing typed. */
  skip?: string;
  value?: string;
  /** Hears what is typed. Whoever leaves the question, by a tap beside it too, can be given it again. */
  onType?: (text: string) => void;
  placeholder?: string;
  maxLength?: number;
  multiline?: boolean;
}

export type DialogRequest = { id: number; answer: (value: unknown) => void } & (
  | ({ kind: "alert" } & Omit<AlertWords, "signal">)
  | ({ kind: "confirm" } & Omit<ConfirmWords, "signal">)
  | ({ kind: "choose"; choices: Choice<unknown>[] } & Words)
  | ({ kind: "ask" } & Question)
);

type Content<Request> = Request extends unknown ? Omit<Request, "id" | "answer"> : never;

/** Those that wait for an answer. The first is drawn. */
export const openDialogs = createLiveValue<DialogRequest[]>([]);
let lastId = 0;

/**
 * An alert, a confirmation or a question. Asked from anywhere, drawn by the app, one after another. What follows an
 * answer runs once the dialog is gone.
 */
export const dialog = {
  alert: ({ signal, ...words }: AlertWords): Promise<void> => show({ kind: "alert", ...words }, signal),

  /** True only when the person said yes. */
  confirm: async ({ signal, ...words }: ConfirmWords): Promise<boolean> =>
    (await show<boolean | undefined>({ kind: "confirm", ...words }, signal)) ?? false,

  /** The value chosen, or nothing when the dialog was closed. */
  choose: <Value>(question: Words & { choices: Choice<Value>[] }): Promise<Value | undefined> =>
    show({ kind: "choose", ...question }),

  /** The text typed, or nothing when the dialog was closed. */
  ask: (question: Question): Promise<string | undefined> => show({ kind: "ask", ...question }),
};

function show<Answer>(content: Content<DialogRequest>, signal?: AbortSignal): Promise<Answer> {
  return new Promise((resolve) => {
    const request = { ...content, id: ++lastId } as DialogRequest;
    request.answer = (value) => {
      const waiting = openDialogs.get();
      if (!waiting.includes(request)) return; // pressed twice
      openDialogs.set(waiting.filter((other) => other !== request));
      setTimeout(() => resolve(value as Answer), 0);
    };
    signal?.addEventListener("abort", () => request.answer(undefined));
    for (const open of openDialogs.get()) if (open.kind === "alert" && open.isPassing) open.answer(undefined);
    openDialogs.set([...openDialogs.get(), request]);
  });
}
