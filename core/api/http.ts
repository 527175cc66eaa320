import { preventPageClose } from "platform/preventPageClose";
import { putFile } from "platform/putFile";
import { ApiFailure } from "./failure";

export interface HttpRequest {
  method: string;
  address: string;
  headers: Record<string, string>;
  body?: string | FormData;
  /** URI of a local file that is sent as the raw body. */
  file?: string;
  /**
   * In milliseconds. For uploads and long responses it restarts with each chunk, so that a slow connection isn't taken
   * for a dead one.
   */
  timeout?: number;
  isAnswerLong?: boolean;
  signal?: AbortSignal;
  /** Called with the uploaded share of a form or file, from 0 to 1. */
  onProgress?: (sent: number) => void;
  /** Sent even if the page is closed meanwhile (`keepalive`). Browsers allow 64 KB at a time. */
  outlivesPage?: boolean;
}

export interface HttpAnswer {
  status: number;
  headers: Record<string, string>;
  text: string;
}

/** Called with the uploaded share, or without it when a chunk of the response has arrived. */
type NoteProgress = (sent?: number) => void;
type Send = (
  request: Omit<HttpRequest, "onProgress"> & { onProgress: NoteProgress },
  stop: AbortSignal,
) => Promise<HttpAnswer>;

const defaultTimeout = 15_000;
/** Timeout without progress. Data reported as sent may still wait in the buffers of a slow connection. */
const uploadTimeout = 3 * 60_000;

/**
 * Sends a request and resolves with any response, whatever its status; rejects only if there is none. While files are
 * uploading, the browser asks for confirmation before the page closes.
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
  return isUpload ? answer.finally(preventPageClose()) : answer;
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

/** React Native's fetch can't read files by their URI, and no fetch reports progress. */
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

/** Lets a request be found in the server's log. */
export function generateRequestID(): string {
  return `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`;
}
