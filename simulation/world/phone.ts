import type { AuthPayload } from "core/session/user";
import type { Push } from "platform/pushes.types";
import type { TestInstance } from "test-renderer";
import { App } from "./app";
import { advance } from "./clock";
import { type Answer, type Connection, Network, sleep } from "./network";
import { seededRandom } from "./random";
import { ask, type Request } from "./server";

const document = ["application/pdf", Buffer.from("%PDF-1.4 ")] as const;
/** First bytes by which the server recognises a file. The photo has one pixel. */
const kinds = [
  ["image/gif", Buffer.from("R0lGODlhAQABAIAAAP///wAAACwAAAAAAQABAAACAkQBADs=", "base64"), ".gif"],
  ["video/mp4", Buffer.from("\0\0\0\x18ftypisom"), ".mp4"],
] as const;

/** A screen with its parameters. */
export type Route = Parameters<typeof selvara.open>;

/** A simulated phone: its storage, its network, and the real app, which can be closed and started again. */
export class Phone {
  /** Storage of the app. It survives a restart, as on a real phone. */
  readonly store = new Map<string, string>();
  readonly files = new Map<string, Uint8Array>();
  readonly network: Network;
  readonly random: () => number;
  /** Logged warnings. */
  readonly log: string[] = [];
  /** Rendering errors, caught by React or not, after which a screen is broken. */
  readonly crashes: unknown[] = [];
  /** What the file picker returns next. */
  chosen?: { uri: string; name: string; mimeType: string; size: number };
  /** Push notifications that have arrived. */
  readonly pushes: Push[] = [];
  /** Whether the user allows push notifications. */
  takesPushes = true;
  /** How far the phone's clock is ahead, in milliseconds. */
  clockAhead = 0;
  /** Delay of push notifications, in milliseconds. */
  pushDelay = 0;
  /** Additional time until the WebSocket opens, in milliseconds. */
  socketDelay = 0;
  /** Number of WebSockets that the app has opened so far. */
  socketCount = 0;
  /** The user who was signed in when the phone was created. */
  userId = 0;
  app?: App;
  readonly #fates = new Map<RegExp, "lost" | number>();

  constructor(
    readonly name: string,
    seed: number,
    readonly say: (what: string) => void = () => {},
    readonly os: "android" | "ios" = "android",
  ) {
    this.random = seededRandom(seed);
    this.network = new Network(this.random);
    this.store.set("app_language", "en");
  }

  /** Stores a session, as after an earlier sign-in. */
  signIn({ user, accessToken, refreshToken, sessionId }: AuthPayload): this {
    const values = { token: accessToken, refreshToken, sessionId, user: JSON.stringify(user) };
    this.userId = user.ID;
    for (const [name, value] of Object.entries(values)) this.store.set(`selvara-main:${name}`, String(value));
    return this;
  }

  /** Id of the signed-in user, as stored on the phone. */
  get owner(): number | undefined {
    const user = this.store.has("selvara-main:token") && this.store.get("selvara-main:user");
    return user ? JSON.parse(user).ID : undefined;
  }

  start() {
    if (!this.app) this.say(`${this.name}: the app is opened`);
    this.app ??= new App(this);
  }

  /** The system kills the app. */
  close() {
    if (this.app) this.say(`${this.name}: the app is closed`);
    this.app?.end();
    this.app = undefined;
  }

  /** Sends the app to the background, and back. */
  toBackground = () => this.#turnTo("background");
  toForeground = () => this.#turnTo("active");
  #turnTo(state: "active" | "background") {
    if (!this.app || this.app.state === state) return;
    this.say(`${this.name} is ${state === "active" ? "in the foreground" : "in the background"}`);
    this.app.state = state;
    this.app.stateChanges.emit(state);
  }

  setConnection(state: Connection, type?: string) {
    const { network, app } = this;
    this.say(
      `${this.name} is ${state === "dead" ? "offline without noticing" : state}${type ? `, ${type}` : ""}`,
    );
    const before = { ...network };
    const isLost = network.change(state, type);
    for (const socket of isLost ? (app?.sockets ?? []) : []) {
      if (state === "dead") socket.isBroken = true;
      else setTimeout(() => socket.end(1006), this.random() * 3000);
    }
    const isNoticed = network.type !== before.type || (state === "offline") !== (before.state === "offline");
    if (isNoticed) app?.networkChanges.emit();
  }

  /** Restores a good connection, with the app open and in the foreground. */
  recover() {
    this.network.repair();
    this.setConnection("online");
    this.start();
    this.toForeground();
  }

  /** The WebSocket dies without a close event, while requests still come through. */
  breakSocket() {
    for (const socket of this.app?.sockets ?? []) socket.isBroken = true;
  }

  /** Loses the responses to matching requests, which the server still handles. Returns a function that ends this. */
  loseAnswers = (address: RegExp) => this.#decide(address, "lost");
  /** Delays the responses to matching requests. Returns a function that ends this. */
  holdAnswers = (address: RegExp, ms: number) => this.#decide(address, ms);
  #decide(address: RegExp, fate: "lost" | number) {
    const what = fate === "lost" ? "get lost" : `take ${fate} ms longer`;
    this.say(`${this.name}: responses to ${address} ${what}`);
    this.#fates.set(address, fate);
    return () => void this.#fates.delete(address);
  }

  /** Sends a request. If the app is closed meanwhile, it never settles. */
  exchange(app: App, request: Request): Promise<Answer> {
    const { method, address } = request;
    const reach = async () => {
      const answer = await ask(request);
      const [, fate] = [...this.#fates].find(([pattern]) => pattern.test(`${method} ${address}`)) ?? [];
      if (typeof fate === "number") await sleep(fate);
      return fate === "lost" ? undefined : answer;
    };
    return new Promise((resolve, reject) => {
      this.network.carry(reach).then(
        (answer) => app.isOver || resolve(answer),
        (error) => app.isOver || reject(error),
      );
    });
  }

  /** Stores a photo, video or document, which the picker returns next. */
  choose(name: string) {
    const [mimeType, start] = kinds.find(([, , ending]) => name.endsWith(ending)) ?? document;
    const content = Buffer.concat([start, Buffer.from(name)]);
    const uri = `picked/${name}`;
    this.files.set(uri, content);
    this.chosen = { uri, name, mimeType, size: content.length };
  }

  readFile({ uri, name, type }: { uri: string; name: string; type: string }): File {
    const content = this.files.get(uri);
    if (!content) throw new Error(`There is no file ${uri}`);
    return new File([content as BlobPart], name, { type });
  }

  /** Delivers a push notification. While the phone is offline, the push service retries. */
  receive(push: Push, canWait: boolean, token = this.name) {
    const { app, network } = this;
    if (!this.takesPushes) return;
    if (network.state !== "online") {
      if (canWait) setTimeout(() => this.receive(push, canWait, token), 3000);
      return;
    }
    if (token !== this.name) return app?.callPushes.emit(push.data ?? {});
    this.pushes.push(push);
    (app?.state === "active" ? app.pushes : app?.backgroundPushes)?.emit(push);
  }

  note(what: string) {
    this.log.push(`${new Date().toISOString().slice(11, 23)} ${what}`);
  }

  /** All visible elements. Screens that are covered by another one are left out. */
  get #seen(): TestInstance[] {
    const container = this.app?.root?.container;
    if (!container) return [];
    const top = container.queryAll(({ type }) => type === "Screen").at(-1);
    const isSeen = ({ type, parent }: TestInstance): boolean =>
      type === "Screen" ? false : !parent || isSeen(parent);
    return [...(top?.queryAll(() => true) ?? []), ...container.queryAll(isSeen)]; // dialogs are in front
  }

  /** Returns the matching element, or the front one of several. */
  find = (fits: (part: TestInstance) => boolean) => this.#seen.findLast(fits);

  get #enabled(): TestInstance[] {
    return this.#seen.filter(({ type, props }) => type === "Pressable" && props.onPress && !props.disabled);
  }

  /** Names of the buttons that aren't disabled. */
  get buttons(): string[] {
    return this.#enabled.map(nameOf).filter(Boolean);
  }

  /** Those of alerts, sheets and menus. */
  get dialogButtons(): string[] {
    const isInDialog = ({ type, parent }: TestInstance): boolean =>
      type === "Modal" || (parent !== null && isInDialog(parent));
    return this.#enabled.filter(isInDialog).map(nameOf);
  }

  /** Names of the selected tabs, options and switches. */
  get choices(): string[] {
    return this.#seen.filter(({ props }) => props["aria-selected"]).map(nameOf);
  }

  /** The contents of all text fields. */
  get values(): string[] {
    return this.#seen.filter(({ type }) => type === "TextInput").map(({ props }) => props.value ?? "");
  }

  /** All visible text. */
  get text(): string {
    return this.#seen
      .flatMap(({ children }) => children.filter((child) => typeof child === "string"))
      .filter(Boolean)
      .join(" ");
  }

  /** Opens a screen by its route's name, as the app's own `open` does. */
  async open(...route: Route) {
    this.say(`${this.name} shows ${route[0]}`);
    const { selvara } = (this.app?.globals ?? {}) as Partial<typeof globalThis>;
    selvara?.open(...route);
    await advance(0);
  }

  shows = (name: string) => this.find(isButton(name)) !== undefined;
  hasField = (name: string) => this.find(isField(name)) !== undefined;

  async press(name: string) {
    this.say(`${this.name}: "${name}" is pressed`);
    this.#need(isButton(name), name).props.onPress?.({ nativeEvent: {} });
    await advance(0);
  }

  /**
   * Presses a button whose name begins like this, such as "Approve Boris" for "Approve": the front one, or the one that is
   * chosen. Returns whether there was one that isn't disabled.
   */
  async tap(start: string, choose: (names: string[]) => string | undefined = (names) => names.at(-1)) {
    const names = this.buttons.filter((name) => name.startsWith(start));
    const name = names.length > 0 ? choose(names) : undefined;
    if (name) await this.press(name);
    return name !== undefined;
  }

  async pressLong(name: string) {
    this.say(`${this.name}: "${name}" is pressed for long`);
    this.#need(isButton(name), name).props.onLongPress?.({ nativeEvent: {} });
    await advance(0);
  }

  /** Drags an element, such as a tile, to the position of another one. */
  async drag(name: string, target: string) {
    this.say(`${this.name}: "${name}" is dragged to "${target}"`);
    const [from, to] = [name, target].map((one) => gestureAround(this.#need(isButton(one), one)));
    const pan = from?.gesture.find(({ kind }) => kind === "Pan");
    if (!pan?.enabled || !to) throw new Error(`"${name}" can't be dragged to "${target}"`);
    pan.onStart({});
    await advance(100);
    pan.onEnd({ absoluteX: to.x + 30, absoluteY: 30 }, true);
    pan.onFinalize({});
    await advance(20);
  }

  async write(field: string, text: string) {
    const { props } = this.#need(isField(field), field);
    this.say(`${this.name}: "${text}" is written`);
    props.onFocus?.({});
    props.onChangeText(text);
    await advance(0);
  }

  #need(isMeant: (part: TestInstance) => boolean, name: string): TestInstance {
    const part = this.find(isMeant);
    if (!part)
      throw new Error(
        `${this.name} shows no "${name}", but: ${this.text}\n${this.log.slice(-12).join("\n")}`,
      );
    return part;
  }
}

const isButton = (name: string) => (part: TestInstance) => part.type === "Pressable" && nameOf(part) === name;

const nameOf = (part: TestInstance): string =>
  part.props.accessibilityLabel ?? part.props["aria-label"] ?? textOf(part);

const isField =
  (name: string) =>
  ({ type, props }: TestInstance) =>
    type === "TextInput" &&
    props.editable !== false &&
    (props.accessibilityLabel ?? props.placeholder) === name;

const textOf = (part?: TestInstance): string =>
  (part?.children ?? [])
    .map((child) => (typeof child === "string" ? child : textOf(child)))
    .filter(Boolean)
    .join(" ");

type Listen = (event: object, isWhole?: boolean) => void;
interface Draggable {
  x: number;
  gesture: ({ kind: string; enabled: boolean } & Record<"onStart" | "onEnd" | "onFinalize", Listen>)[];
}
const gestureAround = ({ type, props, parent }: TestInstance): Draggable | undefined =>
  type === "Gesture" ? (props as Draggable) : parent ? gestureAround(parent) : undefined;
