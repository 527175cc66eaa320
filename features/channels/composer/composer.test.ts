import type { ChannelPost } from "../channelRecords";
import { chooseCircles, emptyDraft, readDraft, writeDraft } from "./postDraft";
import { buildPresetDate, presets } from "./schedule";

test("a post is written as its readers expect it", () => {
  const draft = { ...emptyDraft, content: " Kirtan \n", ctaPayloadJson: " {} " };
  expect(writeDraft(draft, true)).toEqual({
    type: "text",
    content: "Kirtan",
    mediaJson: "",
    ctaType: "none",
    ctaPayloadJson: "",
    deliverPersonally: false,
  });
  const image = { url: "/a.png", width: 0, height: 800, mimeType: " Image/PNG" };
  const post = { ...draft, ctaType: "book_service", images: [image] } as ChannelPost;
  const { type, mediaJson, ctaPayloadJson } = writeDraft(readDraft(post), true);
  expect([type, ctaPayloadJson]).toEqual(["media", "{}"]);
  expect(JSON.parse(mediaJson).images).toEqual([{ ...image, width: 1080, mimeType: "image/png" }]);
});

test.each([
  [' {"shopId":5} ', '{"shopId":5}'],
  ["{“shopId”:5,“buyerNote”:“Спасибо”}", '{"shopId":5,"buyerNote":"Спасибо"}'],
  ["{«shopId»:5}", '{"shopId":5}'],
  ['{"buyerNote":"Мёд «Липовый»"}', '{"buyerNote":"Мёд «Липовый»"}'],
])("an order typed as %s is kept as %s", (ctaPayloadJson, json) => {
  expect(writeDraft({ ...emptyDraft, ctaType: "order_products", ctaPayloadJson }).ctaPayloadJson).toBe(json);
});

test.each([
  // Whether the channel is public, what the author has said, and whether letters go out.
  [true, true, false],
  [false, undefined, true],
  [false, false, false],
  [undefined, undefined, false],
  [undefined, true, true],
])("public: %s, said: %s, letters: %s", (isPublic, deliverPersonally, isSent) => {
  expect(writeDraft({ ...emptyDraft, deliverPersonally }, isPublic).deliverPersonally).toBe(isSent);
});

test("circles come in the order in which they were chosen, and attached ones outlive their time", () => {
  const circle = (id: number) => ({
    id,
    mediaUrl: "/a.mp4",
    thumbnailUrl: "",
    durationSec: 5,
    expiresAt: "",
  });
  const offered = [3, 7].map(circle) as unknown as Parameters<typeof chooseCircles>[2];
  expect(chooseCircles([5, 7, 4, 3], [circle(5)], offered).map(({ id }) => id)).toEqual([5, 7, 3]);
});

test("tomorrow is the next day on the author's own clock", () => {
  const now = new Date(2027, 0, 31, 23, 50);
  const times = presets.map((preset) => new Date(buildPresetDate(preset, now.getTime())));
  expect(times).toEqual([
    new Date(2027, 1, 1, 0, 50),
    new Date(2027, 1, 1, 2, 50),
    new Date(2027, 1, 1, 9),
    new Date(2027, 1, 1, 18),
  ]);
});
