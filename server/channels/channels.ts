/*
 * Connects everything about channels to the HTTP API: it builds the store, the broadcasts and the
 * posts on one core, registers the routes, and reacts to blocks and departing accounts. Handlers
 * usually load the channel through `store.get` or `store.check`, which throw if the user lacks the
 * right, before they read or write anything. Routes for a single post go through `find`, which
 * adds the rules for unpublished posts. When someone's tie to a channel ends, the store changes
 * first and the broadcasts drop the person afterwards.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { readZone } from "../core/zone";
import { checkButton } from "./buttons";
import { Channels, type StoredChannel, type TeamRole } from "./channelStore";
import { demoChannels } from "./demoChannels";
import { Lives, serveLives } from "./lives";
import { cutPicture } from "./pictures";
import { Posts, readContent } from "./posts";
import { preachers } from "./preachers";
import { findPromotedAds } from "./promotedAds";
import { sadhuSanga } from "./sadhuSanga";
import { showcases } from "./showcases";

/**
 * These roles may write posts and see drafts.
 */
const team: TeamRole[] = ["owner", "admin", "editor"];
/**
 * These may also pin posts, publish those of others, and change the description and cover.
 */
const heads: TeamRole[] = ["owner", "admin"];

/** Channels: posts with likes and comments, a team, showcases, broadcasts, and the preachers' section. */
export function channels(api: FastifyInstance, core: Core) {
  const { accounts, db, demo, events, people, secrets, uploads } = core;
  const store = new Channels(core);
  const lives = new Lives(core, store);
  const posts = new Posts(core, store);
  // The store knows nothing of broadcasts, so the open one is looked up here and passed in.
  const describe = (channel: StoredChannel, viewer: number) =>
    store.describe(channel, viewer, lives.openOf(channel.id));
  secrets.push("SELECT id, title, description FROM channels WHERE NOT isPublic");
  // `store.get` throws if the channel is missing or closed to the user, so this callback can
  // refuse by throwing as well as by returning false.
  core.channelTeams.push((id, user) => {
    const role = store.roleOf(store.get(id, user), user);
    return team.includes(role as TeamRole);
  });
  demo.set("channels", (community) => demoChannels(core, { channels: store, lives, posts }, community));
  const dropBlocked = () => {
    store.dropOutsiders();
    lives.dropBlocked();
  };
  events.on("block", dropBlocked);
  // Runs before rooms get new owners, because a broadcast's room follows its channel.
  events.prependListener("farewell", (leaver) => {
    // The heirs must be owners before the clean-up runs. It then removes members who have a block
    // with an heir, and turns the leaver's unpublished posts into the heir's drafts.
    store.handOver(leaver);
    dropBlocked();
  });
  preachers(api, core, store);
  showcases(api, core, store);
  // The broadcasts need the function returned here, so this call must precede `serveLives`.
  const announce = sadhuSanga(api, core, store, describe);
  serveLives(api, core, store, lives, announce);

  db.exec(`
    CREATE TABLE IF NOT EXISTS dismissed_prompts (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      prompt TEXT NOT NULL,
      PRIMARY KEY (user, prompt)
    ) WITHOUT ROWID;
  `);

  api.get("/feed", async ({ user, input }) => {
    const { items, counts } = posts.feed(user.ID, input.page());
    return {
      posts: items.map((post) => {
        // `find` doesn't ask whether the viewer may see the channel, so that rests on the
        // selection made by `posts.feed`.
        const { title, isPublic, isFollowing, followersCount } = describe(store.find(post.channel), user.ID);
        const channel = { title, isPublic, isFollowing, followersCount };
        return { ...posts.describe(post, user.ID), channel };
      }),
      promotedAds: findPromotedAds(db, user.ID),
      promotedInsertEvery: 4,
      ...counts,
    };
  });

  // Fastify prefers fixed paths to parameters, so "my" is not taken for a channel id.
  api.get("/channels/my", async ({ user }) => {
    // Channels that the user owns or helps to run, not those they merely follow. `list` binds the
    // viewer as ?1.
    const own = "owner = ?1 OR id IN (SELECT channel FROM channel_team WHERE user = ?1)";
    return { channels: store.list(user.ID, own).map((channel) => describe(channel, user.ID)) };
  });

  api.post("/channels", async ({ user, input }) => {
    const channel = {
      title: input.requiredText("title", 200).trim(),
      description: input.text("description", 5000).trim(),
      isPublic: input.flag("isPublic"),
    };
    // The row is read back because the slug, the topics and defaults such as the time zone arise
    // only when it is stored.
    return describe(store.find(store.add(user.ID, channel)), user.ID);
  });

  api.get("/channels/:id", async ({ user, input }) => {
    const channel = store.get(input.id("id"), user.ID);
    // For a stranger on a public channel the role is undefined, and JSON then leaves `viewerRole`
    // out.
    return { channel: describe(channel, user.ID), viewerRole: store.roleOf(channel, user.ID) };
  });

  api.patch("/channels/:id", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user.ID, ["owner"]);
    // A field is changed only if it was sent, so a request with one of them leaves the other as it
    // is.
    if (input.has("timezone")) store.update(id, { timezone: readZone(input, "timezone", "UTC") });
    if (input.has("isPublic")) store.update(id, { isPublic: Number(input.flag("isPublic")) });
    return describe(store.find(id), user.ID);
  });

  api.patch("/channels/:id/branding", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user.ID, heads);
    store.update(id, { description: input.text("description", 5000).trim() });
    return describe(store.find(id), user.ID);
  });

  api.post("/channels/:id/cover/upload", async (request) => {
    const { user, input } = request;
    // The rights are checked before the file is received, so a refused user's picture is not taken
    // in.
    const { id } = store.check(input.id("id"), user.ID, heads);
    const { url } = await uploads.receive(request, "cover", images, 10);
    // The cover changes only after the picture has been cut. If that throws, the channel keeps its
    // old one.
    await cutPicture(core, url, 1280, 720);
    store.update(id, { coverUrl: url });
    return describe(store.find(id), user.ID);
  });

  api.post("/channels/:id/follow", async ({ user, input }) => {
    // `get` refuses a private channel to strangers, so it gains no new followers this way.
    store.follow(store.get(input.id("id"), user.ID).id, user.ID);
    return { ok: true };
  });

  api.delete("/channels/:id/follow", async ({ user, input }) => {
    // The channel is deliberately not loaded with `get`, which would refuse people who may no
    // longer see it; they can still unfollow.
    const id = input.id("id");
    store.unfollow(id, user.ID);
    lives.dropLeaver(id, user.ID);
    return { ok: true };
  });

  api.get("/channels/:id/follow-status", async ({ user, input }) => {
    const { isFollowing, followersCount } = describe(store.get(input.id("id"), user.ID), user.ID);
    return { isFollowing, followersCount };
  });

  api.get("/channels/:id/members", async ({ user, input }) => ({
    members: store.teamOf(store.check(input.id("id"), user.ID, team)),
  }));

  // Adds a member or changes a role, since REPLACE swaps the row with the same channel and user.
  // The owner is refused because their role lies in the channel row. Callers must have checked
  // that the user may manage the team.
  const setRole = (channel: StoredChannel, user: number, input: Input) => {
    const role = input.choice("role", ["editor", "admin"]);
    if (user === channel.owner) throw new Refusal(403, "You may not do this in this channel");
    const sql = "INSERT OR REPLACE INTO channel_team (channel, user, role) VALUES (?, ?, ?)";
    db.run(sql, channel.id, user, role);
    return { ok: true };
  };

  api.post("/channels/:id/members", async ({ user, input }) => {
    const channel = store.check(input.id("id"), user.ID, ["owner"]);
    const nickname = input.text("nickname", 100).trim().replace(/^@/, "");
    const found = accounts.find(input.optionalId("userId") ?? 0)?.ID ?? accounts.findByNickname(nickname);
    if (!found) throw new Refusal(404, "Nobody is called that here");
    // The result isn't used, so this can stop the request only by throwing.
    people.checkReach(user.ID, found);
    return setRole(channel, found, input);
  });

  api.patch("/channels/:id/members/:userId", async ({ user, input }) => {
    const [channel, member] = [store.check(input.id("id"), user.ID, ["owner"]), input.id("userId")];
    // A member who was removed on another device must not return through a role change.
    if (!store.teamOf(channel).some(({ userId }) => userId === member))
      throw new Refusal(404, "This person is not in the team any more");
    // The owner is listed by `teamOf` and so passes the test above, but `setRole` refuses them.
    return setRole(channel, member, input);
  });

  api.delete("/channels/:id/members/:userId", async ({ user, input }) => {
    const [{ id }, member] = [store.check(input.id("id"), user.ID, ["owner"]), input.id("userId")];
    // Membership, posts and broadcast change together or not at all. The row must be deleted
    // first: `dropOutsiders` compares authors with the remaining team, and so turns this member's
    // unpublished posts into drafts of the owner.
    db.transact(() => {
      db.run("DELETE FROM channel_team WHERE channel = ? AND user = ?", id, member);
      store.dropOutsiders();
      lives.dropLeaver(id, member);
    });
    return { ok: true };
  });

  const path = "/channels/:id/posts";

  api.get(path, async ({ user, input }) => {
    const channel = store.get(input.id("id"), user.ID);
    const viewerRole = store.roleOf(channel, user.ID);
    const mayEdit = viewerRole !== undefined && viewerRole !== "subscriber";
    // Others who ask for drafts get the ordinary list and no error.
    const hasDrafts = mayEdit && input.choice("includeDraft", ["false", "true"]) === "true";
    const { items, counts } = posts.list(channel.id, input.page(), hasDrafts);
    return { posts: items.map((post) => posts.describe(post, user.ID)), viewerRole, ...counts };
  });

  api.post(path, async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user.ID, team);
    const content = readContent(input);
    return posts.describe(posts.find(id, posts.add(id, user.ID, content)), user.ID);
  });

  api.post(`${path}/media/upload`, async (request) => {
    const { user, input } = request;
    store.check(input.id("id"), user.ID, team);
    const { url, contentType } = await uploads.receive(request, "media", images, 10);
    return { url, ...(await cutPicture(core, url, 1080, 1350)), mimeType: contentType };
  });

  /** Loads the post from the URL. Throws unless the user has one of the roles in its channel. */
  const find = (user: number, input: Input, roles?: TeamRole[]) => {
    // Without `roles` it is enough that the user may see the channel.
    const channel = roles ? store.check(input.id("id"), user, roles) : store.get(input.id("id"), user);
    // The rights were checked for this channel, so the post is looked up within it.
    const post = posts.find(channel.id, input.id("postId"));
    // Drafts and scheduled posts are for the team only; a follower who asks for one gets a 403.
    if (post.status !== "published") store.check(channel.id, user, team);
    return post;
  };

  /** A post that the user may publish. Editors may publish only their own. */
  const findReady = (user: number, input: Input) => {
    const post = find(user, input, team);
    // Called only for its refusal: a post by someone else needs an owner or admin.
    if (post.author !== user) find(user, input, heads);
    // The button has to work before the post goes out. For a post that is already published this
    // is skipped.
    if (post.status !== "published") checkButton(core, JSON.parse(post.content));
    return post.id;
  };

  api.patch(`${path}/:postId`, async ({ user, input }) => {
    // The array is evaluated from left to right, so a user without rights is refused before the
    // content is read.
    const [post, content] = [find(user.ID, input, team), readContent(input)];
    // A draft may have a button that doesn't work yet, as `findReady` checks it later. A scheduled
    // or published post is past that step, so its new content must pass now.
    if (post.status !== "draft") checkButton(core, content);
    posts.edit(post, user.ID, content);
    return posts.describe(posts.find(post.channel, post.id), user.ID);
  });

  api.post(`${path}/:postId/publish`, async ({ user, input }) => {
    posts.publish(findReady(user.ID, input));
    return { ok: true };
  });

  api.post(`${path}/:postId/schedule`, async ({ user, input }) => {
    // Without a time this passes 0, the start of 1970, which is a time in the past.
    posts.schedule(findReady(user.ID, input), input.moment("scheduledAt") ?? 0);
    return { ok: true };
  });

  // The two routes differ only in the value they write: POST pins with 1, DELETE unpins with 0.
  for (const [method, isPinned] of [
    ["POST", 1],
    ["DELETE", 0],
  ] as const)
    api.route({
      method,
      url: `${path}/:postId/pin`,
      handler: async ({ user, input }) => {
        const { id } = find(user.ID, input, heads);
        db.run("UPDATE channel_posts SET isPinned = ? WHERE id = ?", isPinned, id);
        return { ok: true };
      },
    });

  // Pairs the last part of the URL with the column it counts in, so column names come from this
  // list and not from the request.
  for (const [act, column] of [
    ["view", "views"],
    ["share", "shares"],
    ["cta-click", "clicks"],
  ] as const)
    api.post(`${path}/:postId/${act}`, async ({ user, input }) => {
      posts.count(column, find(user.ID, input).id);
      return { ok: true };
    });

  api.post(`${path}/:postId/reactions`, async ({ user, input }) => {
    posts.react(find(user.ID, input).id, user.ID, input.requiredText("emoji", 20));
    return { ok: true };
  });

  api.delete(`${path}/:postId/reactions`, async ({ user, input }) => {
    posts.unreact(find(user.ID, input).id, user.ID);
    return { ok: true };
  });

  api.get(`${path}/:postId/comments`, async ({ user, input, language }) => {
    const { id } = find(user.ID, input);
    // Only the limit is taken from `page()`. The position comes from the cursor, which keeps pages
    // steady when new comments arrive, and 0 stands for a request without one.
    return posts.commentsOn(id, user.ID, language, input.page().limit, input.optionalId("cursor") ?? 0);
  });

  api.post(`${path}/:postId/comments`, async ({ user, input }) => {
    const { id } = find(user.ID, input);
    const body = input.requiredText("body", 2000).trim();
    return posts.comment(id, user.ID, body);
  });

  api.get("/channels/prompts/status", async ({ user, input }) => {
    const isDismissed = (key: string) =>
      db.get("SELECT 1 FROM dismissed_prompts WHERE user = ? AND prompt = ?", user.ID, key) !== undefined;
    // The keys arrive as one text: "intro,tour" is answered with an entry for each of the two,
    // true if this user has dismissed it.
    const keys = input.text("keys", 1000).split(",");
    return { status: Object.fromEntries(keys.map((key) => [key, isDismissed(key)])) };
  });

  api.post("/channels/prompts/:key/dismiss", async ({ user, input }) => {
    const sql = "INSERT OR IGNORE INTO dismissed_prompts (user, prompt) VALUES (?, ?)";
    // Dismissing a prompt again changes nothing, since user and prompt form the primary key.
    db.run(sql, user.ID, input.requiredText("key", 100));
    return { ok: true };
  });

  api.post("/channels/promoted-ads/:adId/click", async () => ({ ok: true }));
}
