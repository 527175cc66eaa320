import { readFileSync } from "node:fs";
import path from "node:path";
import vm from "node:vm";
import { createListeners } from "core/listeners";
import type { Push } from "platform/pushes.types";
import type { Root } from "test-renderer";
import { PhoneAudio } from "./audio";
import type { Phone } from "./phone";
import type { Request } from "./server";
import { socketOf } from "./socket";
import { uploadOf } from "./upload";
import { type PeerConnection, type Track, webRtcOf } from "./webRtc";

/** The bundle that `buildApp.ts` writes. */
const file = path.resolve("build/simulation/app.js");
let code: vm.Script | undefined;

/** One run of the app, in a JavaScript context of its own. `phone/nativeModules.tsx` connects it with the phone. */
export class App {
  isOver = false;
  state = "active";
  /** The clock would keep them, and with them the app's memory. */
  readonly intervals: ReturnType<typeof setInterval>[] = [];
  readonly sockets = new Set<InstanceType<ReturnType<typeof socketOf>>>();
  readonly stateChanges = createListeners<[state: string]>();
  readonly networkChanges = createListeners();
  readonly pushes = createListeners<[Push]>();
  readonly backgroundPushes = createListeners<[Push]>();
  /** Presses on the system's call screen: "answerCall" and "endCall". On iOS, calls arrive as separate pushes. */
  readonly systemCallPresses = createListeners<[name: string, callUUID: string]>();
  readonly callPushes = createListeners<[data: object]>();
  /** Calls that ring on the system's call screen. */
  readonly systemCalls = new Set<string>();
  /** WebRTC connections, and the recorded tracks of camera and microphone. */
  readonly connections = new Set<PeerConnection>();
  readonly tracks: Track[] = [];
  readonly webRtc = webRtcOf(this);
  readonly audio = new PhoneAudio(this);
  /** The rendered elements. */
  root?: Root;
  readonly globals;

  constructor(readonly phone: Phone) {
    this.globals = makeGlobals(this);
    vm.createContext(this.globals);
    vm.runInContext("Math", this.globals).random = phone.random;
    code ??= new vm.Script(readFileSync(file, "utf8"), { filename: file });
    code.runInContext(this.globals);
  }

  end() {
    this.isOver = true;
    this.intervals.forEach(clearInterval);
    for (const socket of this.sockets) socket.cut();
    for (const call of this.connections) call.close();
  }
}

/** The app's global scope. Time, random numbers and network are simulated. */
function makeGlobals(app: App) {
  const { phone } = app;
  const wrap =
    (act: (...words: unknown[]) => void) =>
    (...words: unknown[]) =>
      app.isOver || act(...words);
  const note = (...words: unknown[]) => phone.note(words.map(describe).join(" "));
  const later =
    (ms: number, word?: unknown) =>
    (act: (word: unknown) => void): unknown =>
      setTimeout(wrap(act), ms, word);
  const globals = {
    app,
    console: { log: note, info() {}, warn: note, error: note, debug() {} },
    ...{
      Buffer,
      TextEncoder,
      TextDecoder,
      URL,
      URLSearchParams,
      AbortController,
      AbortSignal,
      Blob,
      File,
      Headers,
    },
    ...{ DOMException, Event, EventTarget, structuredClone, queueMicrotask },
    Date: class extends Date {
      constructor(...given: []) {
        super(...((given.length > 0 ? given : [Date.now() + phone.clockAhead]) as []));
      }
      static override now = () => Date.now() + phone.clockAhead;
    },
    FormData: class extends FormData {
      /** React Native takes a file's URI instead of its content. */
      override append(name: string, value: string | Blob | { uri: string; name: string; type: string }) {
        super.append(name, Object(value).uri ? phone.readFile(value as never) : (value as string));
      }
    },
    ErrorUtils: { getGlobalHandler: () => note, setGlobalHandler() {} },
    performance: { now: () => Date.now() - 1_700_000_000_000, timeOrigin: 1_700_000_000_000 },
    navigator: { product: "ReactNative" },
    setTimeout: (act: () => void, ms: number, ...words: unknown[]) => setTimeout(wrap(act), ms, ...words),
    setInterval(act: () => void, ms: number) {
      app.intervals.push(setInterval(wrap(act), ms));
      return app.intervals.at(-1);
    },
    setImmediate: (act: () => void) => setTimeout(wrap(act), 0),
    requestIdleCallback: later(1, { timeRemaining: () => 10 }),
    requestAnimationFrame: (act: (now: number) => void) =>
      setTimeout(() => app.isOver || act(Date.now()), 16),
    ...{ clearTimeout, clearInterval: clearTimeout, clearImmediate: clearTimeout },
    ...{ cancelIdleCallback: clearTimeout, cancelAnimationFrame: clearTimeout },
    fetch: async (address: string, { method = "GET", headers = {}, body }: RequestInit = {}) => {
      const request = { method, address, headers, body } as Request;
      const { status, text, ...answer } = await phone.exchange(app, request);
      return { status, headers: new Headers(answer.headers), text: async () => text };
    },
    WebSocket: socketOf(app),
    XMLHttpRequest: uploadOf(app),
  };
  return Object.assign(globals, { window: globals, self: globals, global: globals });
}

const describe = (word: unknown) => String(Object(word).stack ?? Object(word).componentStack ?? word);
