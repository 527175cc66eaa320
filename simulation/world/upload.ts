import type { App } from "./app";
import { atOnce } from "./clock";
import type { Answer } from "./network";

type Handler = (event?: object) => void;

/** The app's `XMLHttpRequest`, which uploads files. */
export const uploadOf = (app: App) =>
  class Upload {
    upload: { onprogress?: Handler } = {};
    onload?: Handler;
    onerror?: Handler;
    onabort?: Handler;
    status = 0;
    responseText = "";
    readonly #headers: Record<string, string> = {};
    #target = { method: "", address: "" };
    #answer?: Answer;
    #isOver = false;

    open(method: string, address: string) {
      this.#target = { method, address };
    }

    setRequestHeader(name: string, value: string) {
      this.#headers[name] = value;
    }

    getAllResponseHeaders(): string {
      return Object.entries(this.#answer?.headers ?? {})
        .map(([name, value]) => `${name}: ${value}`)
        .join("\r\n");
    }

    async send(content: BodyInit) {
      const form = new Response(content);
      const body = Buffer.from(await atOnce(() => form.arrayBuffer()));
      const headers = { ...this.#headers, "content-type": form.headers.get("content-type") ?? "" };
      setTimeout(() => this.#isOver || this.upload.onprogress?.({ loaded: 2, total: 2 }), 1);
      app.phone.exchange(app, { ...this.#target, headers, body }).then(
        (answer) => {
          Object.assign(this, { status: answer.status, responseText: answer.text });
          this.#answer = answer;
          this.#end(this.onload);
        },
        () => this.#end(this.onerror),
      );
    }

    abort() {
      this.#end(this.onabort);
    }

    #end(handler?: Handler) {
      if (!this.#isOver) handler?.({});
      this.#isOver = true;
    }
  };
