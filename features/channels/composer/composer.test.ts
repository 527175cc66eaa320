import type { ChannelPost } from "../channelRecords";
import { chooseCircles, emptyDraft, readDraft, writeDraft } from "./postDraft";
import { buildPresetDate, presets } from "./schedule";

test("trims a post, completes its media data and marks it as text or media", () => {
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
])("saves the order data typed as %s as %s", (ctaPayloadJson, json) => {
  expect(writeDraft({ ...emptyDraft, ctaType: "order_products", ctaPayloadJson }).ctaPayloadJson).toBe(json);
});

test.each([
  // Whether the channel is public, the author's choice, and whether the post is also sent as direct messages.
  [true, true, false],
  [false, undefined, true],
  [false, false, false],
  [undefined, undefined, false],
  [undefined, true, true],
])("public: %s, author's choice: %s, sent as direct messages: %s", (isPublic, deliverPersonally, isSent) => {
  expect(writeDraft({ ...emptyDraft, deliverPersonally }, isPublic).deliverPersonally).toBe(isSent);
});

test("keeps circles in the order of selection, and attached ones after they have expired", () => {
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

test("the preset for tomorrow uses the author's local date", () => {
  const now = new Date(2027, 0, 31, 23, 50);
  const times = presets.map((preset) => new Date(buildPresetDate(preset, now.getTime())));
  expect(times).toEqual([
    new Date(2027, 1, 1, 0, 50),
    new Date(2027, 1, 1, 2, 50),
    new Date(2027, 1, 1, 9),
    new Date(2027, 1, 1, 18),
  ]);
});
