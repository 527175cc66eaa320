import { holdPage } from "platform/holdPage";
import { putFile } from "platform/putFile";
import { ApiFailure } from "./failure";

export interface HttpRequest {
  method: string;
  address: string;
  headers: Record<string, string>;
  body?: string | FormData;
  /** The address of a file on this device that goes out as it is, in place of a body. */
  file?: string;
  /**
   * In milliseconds. With files it counts anew whenever a part has gone out, and with a long answer whenever one has come in:
   * a poor line is no dead one.
   */
  timeout?: number;
  isAnswerLong?: boolean;
  signal?: AbortSignal;
  /** Told the share of a form or a file that has gone out, from 0 to 1. */
  onProgress?: (sent: number) => void;
  /** Arrives although the page is closed meanwhile. For small texts: browsers take 64 KB at a time. */
  outlivesPage?: boolean;
}

export interface HttpAnswer {
  status: number;
  headers: Record<string, string>;
  text: string;
}

/** Told the share that has gone out, or only that a part of the answer has come in. */
type NoteProgress = (sent?: number) => void;
type Send = (
  request: Omit<HttpRequest, "onProgress"> & { onProgress: NoteProgress },
  stop: AbortSignal,
) => Promise<HttpAnswer>;

const defaultTimeout = 15_000;
/**
 * How long an upload may stand still. What a slow line has taken in may still be on its way when we hear that it has gone
 * out.
 */
const uploadTimeout = 3 * 60_000;

/**
 * Sends a request as it is and resolves with any answer; fails only when there is none. Whoever closes the page while files
 * go out is asked first.
 */
export function exchange(request: HttpRequest): Promise<HttpAnswer> {
  const { method, address, body, file, isAnswerLong, signal, onProgress } = request;
  const isUpload = file !== undefined || body instanceof FormData;
  const { timeout = isUpload ? uploadTimeout : defaultTimeout } = request;
  const answer = new Promise<HttpAnswer>((resolve, reject) => {
    const abort = new AbortController();
    const fail = (code: "ECONNABORTED" | "ERR_CANCELED" | "ERR_NETWORK") => {
      reject(new ApiFailure({ code, request: { method, path: address } }));
      abort.abort();
    };
    const cancel = () => fail("ERR_CANCELED");
    if (signal?.aborted) return cancel();
    signal?.addEventListener("abort", cancel);
    const wait = () => setTimeout(fail, timeout, "ECONNABORTED");
    let timer = wait();
    const noteProgress = (sent?: number) => {
      clearTimeout(timer);
      timer = wait();
      if (sent !== undefined) onProgress?.(sent);
    };
    const send = file !== undefined ? sendFile : isUpload || isAnswerLong ? sendWatched : sendText;
    send({ ...request, onProgress: noteProgress }, abort.signal)
      .then(resolve, () => fail("ERR_NETWORK"))
      .finally(() => {
        clearTimeout(timer);
        signal?.removeEventListener("abort", cancel);
      });
  });
  return isUpload ? answer.finally(holdPage()) : answer;
}

const sendFile: Send = async ({ address, headers, file = "", onProgress }, signal) => {
  const status = await putFile(file, address, { headers, onProgress, signal });
  return { status, headers: {}, text: "" };
};

const sendText: Send = async ({ method, address, headers, body, outlivesPage: keepalive }, signal) => {
  const answer = await fetch(address, { method, headers, body, signal, keepalive });
  const text = await answer.text();
  return { status: answer.status, headers: Object.fromEntries(answer.headers.entries()), text };
};

/** The phones' fetch can't read files from their addresses, and no fetch tells how far a form or an answer has got. */
const sendWatched: Send = ({ method, address, headers, body, onProgress }, signal) =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.onload = () =>
      resolve({
        status: request.status,
        headers: readHeaders(request.getAllResponseHeaders()),
        text: request.responseText,
      });
    request.onerror = reject;
    request.onabort = reject;
    request.upload.onprogress = ({ loaded, total }) => onProgress(total ? loaded / total : 0);
    request.onprogress = () => onProgress();
    signal.addEventListener("abort", () => request.abort());
    request.send(body);
  });

function readHeaders(lines: string): Record<string, string> {
  const pairs = lines.split("\r\n").map((line) => line.split(/:\s*(.*)/, 2) as [string, string]);
  return Object.fromEntries(
    pairs.filter(([name]) => name).map(([name, value]) => [name.toLowerCase(), value]),
  );
}

/** Finds a request again in the server's diary. */
export function generateRequestID(): string {
  return `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`;
}
