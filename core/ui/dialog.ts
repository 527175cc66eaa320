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
  /** Marks destructive actions. */
  danger?: boolean;
}

interface AlertWords extends Words {
  /** Label of the button; defaults to "OK". */
  ok?: string;
  /** Closes as soon as another dialog opens, as it only shows a temporary status. */
  isPassing?: boolean;
  /** Closes the dialog. */
  signal?: AbortSignal;
}

interface ConfirmWords extends Words {
  /** The action: "Delete", not "Yes". */
  yes: string;
  no?: string;
  danger?: boolean;
  /** Emphasizes the "no" button, for suggestions that most users will decline. */
  isOffer?: boolean;
  /** Closes the dialog, which resolves with false. */
  signal?: AbortSignal;
}

interface Question extends Words {
  yes?: string;
  /** Label of a button that replaces "Cancel", and resolves with an empty text. */
  skip?: string;
  value?: string;
  /** Called on each change, so that the caller can restore the text if the dialog was closed. */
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

/** Queue of dialogs. The first one is shown. */
export const openDialogs = createLiveValue<DialogRequest[]>([]);
let lastId = 0;

/**
 * Dialogs that can be opened from anywhere, and are shown one after another. Each promise resolves after its dialog has
 * closed.
 */
export const dialog = {
  alert: ({ signal, ...words }: AlertWords): Promise<void> => show({ kind: "alert", ...words }, signal),

  /** True only if the user has confirmed. */
  confirm: async ({ signal, ...words }: ConfirmWords): Promise<boolean> =>
    (await show<boolean | undefined>({ kind: "confirm", ...words }, signal)) ?? false,

  /** The selected value, or undefined if the dialog was closed. */
  choose: <Value>(question: Words & { choices: Choice<Value>[] }): Promise<Value | undefined> =>
    show({ kind: "choose", ...question }),

  /** The entered text, or undefined if the dialog was closed. */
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
