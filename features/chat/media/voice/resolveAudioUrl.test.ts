/*
 * Runs `resolveAudioUrl` over messages that differ in type, file name, MIME type and text. Paths
 * on the server come back with the API's base address in front, full addresses unchanged, and
 * messages without a sound give undefined.
 */
import { API_BASE_URL } from "core/api/config";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { resolveAudioUrl } from "./resolveAudioUrl";

const here = API_BASE_URL;

test.each<[string, Partial<DisplayMessage>, string | undefined]>([
  ["a voice", { type: "audio", content: "/uploads/1.m4a" }, `${here}/uploads/1.m4a`],
  ["a file that holds a sound", { type: "file", fileName: "lecture.MP3", content: "/x" }, `${here}/x`],
  ["a sound by its type", { type: "video", mimeType: "Audio/ogg", content: "https://a/b" }, "https://a/b"],
  ["a document", { type: "document", fileName: "mp3.pdf", content: "/uploads/2.pdf" }, undefined],
  ["an address alone", { type: "text", content: " https://a/B.MP3?k=1#t " }, "https://a/B.MP3?k=1#t"],
  ["words about a sound", { type: "text", content: "listen to kirtan.mp3" }, undefined],
  ["words after an address", { type: "text", content: "https://a/b.mp3 and c.mp3" }, undefined],
  ["the assistant's words", { text: "See song.wav" }, undefined],
  ["a voice without an address", { type: "audio", content: "", text: "" }, undefined],
])("%s", (_, facts, url) => {
  // `facts` is spread last, so a row's own `text` wins; otherwise the text repeats the content.
  expect(resolveAudioUrl({ id: "1", sender: "other", text: facts.content ?? "", ...facts })).toBe(url);
});
