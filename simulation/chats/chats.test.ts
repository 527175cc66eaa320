import { call, hangUp } from "../calls/calling";
import { days } from "../world/days";
import { callAs, server } from "../world/server";
import { advance, minute, person, story, t, until } from "../world/story";
import { chats } from "./day";
import { bothTalk, messagesOn, send, sendFile, stored, takeBack, textsOn, twoFriends } from "./talking";

const history = /GET .*\/history/;
const message = /POST .*\/messages$/;
const file = /POST .*\/messages\/media$/;
const contentsOf = (rows: ReturnType<typeof stored>) =>
  rows.map(({ content, fileName }) => fileName || content);

story("usual: two write to each other, and one deletes a message", async () => {
  const friends = await twoFriends();
  const { anna, boris, borisId } = friends;
  const tablet = friends.openTablet();
  await bothTalk(friends);
  await tablet.open("Chat", { userId: borisId });
  await send(anna, "hello");
  await advance(1000);
  await send(boris, "wrong");
  await advance(1000);
  await takeBack(boris, "wrong");
  await advance(2000);
  expect([anna, tablet, boris].map(textsOn)).toEqual([["hello"], ["hello"], ["hello"]]);
  expect(messagesOn(anna)[0]?.status).toBe("seen");
});

story(
  "arrival: a message arrives while her network changes, and the conversation still loads over the old one",
  async () => {
    const friends = await twoFriends();
    const { anna, boris } = friends;
    anna.takesPushes = false;
    await bothTalk(friends);
    await send(boris, "one");
    await advance(1000);
    anna.toBackground();
    await advance(5000);
    anna.breakSocket();
    const find = anna.holdAnswers(history, Infinity);
    await send(boris, "two");
    await advance(1000);
    anna.toForeground();
    await advance(3000);
    find();
    anna.setConnection("online", "cellular");
    await advance(minute);
    await send(boris, "three");
    await advance(minute);
    expect(textsOn(anna)).toEqual(["one", "two", "three"]);
  },
);

story(
  "start: a message arrives between the loading of the inbox and the new WebSocket connection",
  async () => {
    const { anna, boris, annaId, borisId } = await twoFriends();
    anna.takesPushes = false;
    await boris.open("Chat", { userId: annaId });
    await advance(1000);
    await send(boris, "one");
    await advance(1000);
    await anna.open("Chat", { userId: borisId });
    await advance(2000);
    anna.close();
    anna.socketDelay = 3500;
    anna.holdAnswers(/\/conversations/, 3000);
    anna.start();
    await advance(2500);
    await send(boris, "two");
    await advance(minute);
    expect(anna.text).toContain("1 Communication");
  },
);

story(
  "deletedReturns: a message is deleted while the other phone's page of messages is loading",
  async () => {
    const friends = await twoFriends();
    const { anna, boris } = friends;
    await bothTalk(friends);
    await send(anna, "secret");
    await advance(1000);
    boris.holdAnswers(history, 2000);
    boris.toBackground();
    await advance(2000);
    boris.toForeground();
    await advance(500);
    await takeBack(anna, "secret");
    await advance(minute);
    expect(textsOn(boris)).toEqual([]);
  },
);

story("deletesAtReturn: she deletes a message right after she came back to the app", async () => {
  const { anna, borisId } = await twoFriends();
  await anna.open("Chat", { userId: borisId });
  await advance(2000);
  await send(anna, "secret");
  await advance(1000);
  anna.holdAnswers(history, 2000);
  anna.toBackground();
  await advance(2000);
  anna.toForeground();
  await advance(500);
  await takeBack(anna, "secret");
  await advance(minute);
  expect(textsOn(anna)).toEqual([]);
});

for (const moment of ["before", "after"])
  story(`onItsWay: she deletes a message that says "sending", ${moment} its response arrives`, async () => {
    const friends = await twoFriends();
    const { anna, boris } = friends;
    await bothTalk(friends);
    anna.network.slowdown = 40;
    await send(anna, "wrong person");
    await advance(500);
    await anna.pressLong(`${t("chat.inbox.you")}: wrong person`);
    if (moment === "after") await advance(20_000);
    await anna.press(t("chat.delete"));
    await advance(20_000);
    expect(textsOn(boris)).toEqual([]);
  });

story("photoOnItsWay: she deletes a file that has arrived, while its response is on its way", async () => {
  const friends = await twoFriends();
  const { anna, boris, annaId, borisId } = friends;
  await bothTalk(friends);
  anna.network.slowdown = 20;
  await sendFile(anna, "secret.pdf");
  await until(() => stored(annaId, borisId).length > 0);
  await takeBack(anna, `${t("chat.document")}: secret.pdf`);
  await advance(20_000);
  expect(textsOn(boris)).toEqual([]);
});

story('failedDeleted: the response is lost; she deletes the message that says "failed"', async () => {
  const { anna, annaId, borisId } = await twoFriends();
  await anna.open("Chat", { userId: borisId });
  await advance(2000);
  anna.breakSocket();
  const ends = [message, history].map(anna.loseAnswers);
  await send(anna, "secret");
  await advance(1000);
  await takeBack(anna, "secret");
  expect(textsOn(anna)).toEqual([]);
  for (const end of ends) end();
  await advance(minute);
  expect(textsOn(anna)).toEqual(["secret"]); // it has arrived, and she sees it
  await takeBack(anna, "secret");
  await advance(2000);
  expect(stored(annaId, borisId)).toEqual([]);
});

for (const device of ["phone", "tablet"])
  story(`textTwin: a text fails and is deleted; the same words, sent from the ${device}, stay`, async () => {
    const friends = await twoFriends();
    const { anna, annaId, borisId } = friends;
    await anna.open("Chat", { userId: borisId });
    await advance(2000);
    anna.setConnection("offline");
    await advance(2000);
    await send(anna, "yes");
    await advance(20_000);
    anna.setConnection("online");
    await advance(minute);
    await takeBack(anna, "yes");
    const other = device === "phone" ? anna : friends.openTablet();
    await advance(3000);
    await other.open("Chat", { userId: borisId });
    await advance(2000);
    await send(other, "yes");
    await advance(3000);
    anna.close();
    anna.start();
    await advance(3000);
    await anna.open("Chat", { userId: borisId });
    await advance(minute);
    expect(contentsOf(stored(annaId, borisId))).toEqual(["yes"]);
  });

story("fileTwin: a file fails and is deleted; the same file, sent from the tablet, stays", async () => {
  const { anna, annaId, borisId, openTablet } = await twoFriends();
  await anna.open("Chat", { userId: borisId });
  await advance(2000);
  anna.setConnection("offline");
  await advance(2000);
  await sendFile(anna, "recipe.pdf");
  await advance(20_000);
  await anna.press(t("common.ok"));
  await anna.press(t("chat.waiting.discard", { what: "recipe.pdf" }));
  const tablet = openTablet();
  await advance(3000);
  await tablet.open("Chat", { userId: borisId });
  await advance(2000);
  await sendFile(tablet, "recipe.pdf");
  await advance(5000);
  anna.setConnection("online");
  await advance(minute);
  expect(contentsOf(stored(annaId, borisId))).toEqual(["recipe.pdf"]);
});

story("bell: a message with a notification is deleted while the phone is away", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await boris.open("Chat", { userId: annaId });
  await advance(2000);
  await send(boris, "secret");
  await advance(2000);
  await anna.open("Chat", { userId: borisId });
  await advance(3000);
  await anna.open("Portal");
  await advance(1000);
  anna.toBackground();
  await advance(2000);
  await send(boris, "other");
  await advance(1000);
  await takeBack(boris, "secret");
  await advance(2000);
  anna.toForeground();
  await advance(minute);
  await anna.press(t("notifications.title"));
  await advance(1000);
  expect(anna.text).not.toContain("secret");
});

story("ghost: a friend request is rejected on her tablet while the app on her phone is closed", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  await advance(3000);
  const { body } = await callAs(boris.id, "POST", "/friends/request", { receiverId: anna.id });
  await advance(10_000);
  phone.close();
  await callAs(anna.id, "POST", "/friends/request/reject", { requestId: body.id });
  phone.start();
  await advance(3000);
  await phone.open("ChatInbox");
  await advance(minute);
  expect(phone.text).not.toMatch(/Requests 1|User #/);
});

story("nameless: a friend request is accepted on her tablet before her phone has loaded it", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone();
  await advance(3000);
  await phone.open("Wallet"); // the inbox isn't loaded meanwhile
  const { body } = await callAs(boris.id, "POST", "/friends/request", { receiverId: anna.id });
  await advance(1000);
  await callAs(anna.id, "POST", "/friends/request/accept", { requestId: body.id });
  await phone.open("ChatInbox");
  await advance(minute);
  expect(phone.text).toContain("Boris");
});

for (const change of ["accepted", "archived"])
  story(
    `${change}: a stranger's chat is ${change} on her tablet while her phone is in the background`,
    async () => {
      const [anna, boris, clara] = [await person("Anna"), await person("Boris"), await person("Clara")];
      const phone = anna.phone();
      phone.takesPushes = false;
      await advance(3000);
      const write = (content: string) =>
        callAs(boris.id, "POST", "/messages", { recipientId: anna.id, type: "text", content });
      await callAs(clara.id, "POST", "/friends/request", { receiverId: anna.id });
      const { body } = await callAs(boris.id, "POST", "/friends/request", { receiverId: anna.id });
      await write("hello");
      await phone.open("ChatInbox");
      await advance(5000);
      phone.toBackground();
      await advance(minute);
      if (change === "accepted") {
        await callAs(anna.id, "POST", "/friends/request/accept", { requestId: body.id });
        await write("news");
        phone.holdAnswers(/conversations.*all/, 1000);
      } else await callAs(anna.id, "PUT", `/messages/preferences/${boris.id}`, { archived: true });
      phone.toForeground();
      await advance(minute);
      expect(phone.text.match(/hello|news/)?.[0]).toBe(change === "accepted" ? "news" : undefined);
    },
  );

story(
  "closedAtOnce: the app is closed right after the assistant has answered in the background",
  async () => {
    const phone = (await person("Anna")).phone();
    const hasStored = (text: string) => [...phone.store.values()].join().includes(text);
    phone.holdAnswers(/completions/, 2000);
    await advance(3000);
    await phone.open("Chat");
    await advance(1000);
    await send(phone, "What is karma?");
    await advance(800);
    phone.toBackground();
    await advance(10);
    expect([hasStored("What is karma?"), hasStored("ai_")]).toEqual([true, false]);
    await advance(2000);
    phone.close();
    expect(hasStored("ai_")).toBe(true);
  },
);

story(
  "photoLater: a file arrives, its response is lost; 15 minutes later she sends it again from the composer",
  async () => {
    const { anna, annaId, borisId } = await twoFriends();
    await anna.open("Chat", { userId: borisId });
    await advance(2000);
    anna.breakSocket();
    const find = anna.loseAnswers(file);
    await sendFile(anna, "plan.pdf");
    await advance(20_000);
    find();
    await advance(15 * minute);
    const again = t("chat.waiting.send", { what: "plan.pdf" });
    await anna.tap(again);
    await advance(10_000);
    expect(contentsOf(stored(annaId, borisId))).toEqual(["plan.pdf"]);
  },
);

story('textAgain: a text arrives, its response is lost; she presses "send" again', async () => {
  const { anna, annaId, borisId } = await twoFriends();
  await anna.open("Chat", { userId: borisId });
  await advance(2000);
  anna.breakSocket();
  const find = anna.loseAnswers(message);
  await send(anna, "hello");
  await advance(1000);
  find();
  await anna.press(t("contacts.sendMessage"));
  await advance(20_000);
  expect(contentsOf(stored(annaId, borisId))).toEqual(["hello"]);
});

story(
  "firstWords: her first message to him arrives while the empty chat is read again, its response is lost",
  async () => {
    const { anna, annaId, borisId } = await twoFriends();
    await anna.open("Chat", { userId: borisId });
    await advance(2000);
    anna.toBackground();
    await advance(1000);
    anna.breakSocket();
    const ends = [history, message].map(anna.loseAnswers);
    anna.toForeground();
    await advance(1000);
    await send(anna, "hello");
    await advance(10_000);
    for (const end of ends) end();
    await advance(minute);
    await anna.tap(t("contacts.sendMessage"));
    await advance(10_000);
    expect(contentsOf(stored(annaId, borisId))).toEqual(["hello"]);
  },
);

story("writeFirst: on a poor connection she writes before the chat has loaded", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await boris.open("Chat", { userId: annaId });
  await advance(1000);
  await send(boris, "hi");
  await advance(1000);
  const ends = [anna.holdAnswers(history, 1000), anna.loseAnswers(message)];
  await anna.open("Chat", { userId: borisId });
  await advance(300);
  await send(anna, "hello");
  anna.breakSocket();
  await advance(5000);
  for (const end of ends) end();
  await advance(minute);
  expect(contentsOf(stored(annaId, borisId))).toEqual(["hi", "hello"]);
  expect(messagesOn(anna).map(({ text, status }) => [text, status])).toEqual([
    ["hi", undefined],
    ["hello", "seen"],
  ]);
});

story("lateHistory: what she writes stays on the screen while the earlier messages don't load", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await boris.open("Chat", { userId: annaId });
  await advance(1000);
  await send(boris, "hi");
  await advance(1000);
  const end = anna.holdAnswers(history, Infinity);
  await anna.open("Chat", { userId: borisId });
  await advance(300);
  for (const text of ["one", "two"]) await send(anna, text);
  await advance(3000);
  expect(contentsOf(stored(annaId, borisId))).toEqual(["hi", "one", "two"]);
  expect(textsOn(anna)).toEqual(["one", "two"]);
  end();
  await advance(minute);
  expect(textsOn(anna)).toEqual(["hi", "one", "two"]);
});

story("lostHistory: earlier messages that have failed to load come with her next one", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await boris.open("Chat", { userId: annaId });
  await advance(1000);
  await send(boris, "hi");
  await advance(1000);
  const end = anna.loseAnswers(history);
  await anna.open("Chat", { userId: borisId });
  await advance(5000);
  await send(anna, "one");
  await advance(5000);
  end();
  await send(anna, "two");
  await advance(2000);
  expect(textsOn(anna)).toEqual(["hi", "one", "two"]);
});

story("earlyQuestion: she asks the assistant in their chat before its messages have loaded", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await boris.open("Chat", { userId: annaId });
  await advance(1000);
  await send(boris, "hi");
  await advance(1000);
  anna.holdAnswers(history, 1000);
  anna.holdAnswers(/completions/, 3000);
  await anna.open("Chat", { userId: borisId });
  await advance(300);
  await send(anna, "/What is karma?");
  await advance(10_000);
  await send(anna, "hello");
  await advance(2000);
  expect(messagesOn(anna).map(({ sender }) => sender)).toEqual(["other", "user", "bot", "user"]);
});

story(
  'sameWords: "ok" from the phone waits behind a slow text while "ok" goes out from the tablet',
  async () => {
    const { anna, annaId, borisId, openTablet } = await twoFriends();
    const tablet = openTablet();
    await advance(2000);
    for (const device of [anna, tablet]) await device.open("Chat", { userId: borisId });
    await advance(2000);
    anna.holdAnswers(message, 3000);
    await send(anna, "hi");
    await send(anna, "ok");
    await advance(300);
    await send(tablet, "ok");
    await advance(20_000);
    expect(contentsOf(stored(annaId, borisId))).toEqual(["hi", "ok", "ok"]);
  },
);

story(
  "sameGreeting: her greeting never leaves the phone, where her tablet's equal one is still unknown",
  async () => {
    const { anna, annaId, borisId, openTablet } = await twoFriends();
    await anna.open("Chat", { userId: borisId });
    await advance(2000);
    anna.toBackground();
    anna.setConnection("offline");
    const tablet = openTablet();
    await advance(2000);
    await tablet.open("Chat", { userId: borisId });
    await advance(2000);
    await send(tablet, "Hare Krishna!");
    await advance(minute);
    anna.toForeground();
    await advance(1000);
    await send(anna, "Hare Krishna!");
    await advance(10_000);
    anna.setConnection("online");
    await advance(minute);
    await anna.press(t("contacts.sendMessage"));
    await advance(10_000);
    expect(contentsOf(stored(annaId, borisId))).toEqual(["Hare Krishna!", "Hare Krishna!"]);
  },
);

story("tickFirst: he reads her message while her chat loads", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await anna.open("Chat", { userId: borisId });
  await advance(2000);
  await send(anna, "hello");
  await advance(1000);
  anna.close();
  anna.start();
  await advance(3000);
  anna.holdAnswers(history, 1000);
  await anna.open("Chat", { userId: borisId });
  await advance(200);
  await boris.open("Chat", { userId: annaId });
  await advance(minute);
  expect(messagesOn(anna)[0]?.status).toBe("seen");
});

story("hangingRoute: one request never gets a response, all others do", async () => {
  const { anna, borisId } = await twoFriends();
  anna.holdAnswers(history, Infinity);
  const before = anna.socketCount;
  await anna.open("Chat", { userId: borisId });
  await advance(5 * minute);
  expect(anna.socketCount - before).toBeLessThan(3);
});

story("glance: a message is read in a chat that was open only for a moment", async () => {
  const { anna, boris, annaId, borisId } = await twoFriends();
  await boris.open("Chat", { userId: annaId });
  await advance(1000);
  await send(boris, "hello");
  await advance(1000);
  await anna.open("Chat", { userId: borisId });
  await until(() => textsOn(anna).includes("hello"));
  await anna.open("Portal");
  await advance(5000);
  expect(messagesOn(boris)[0]?.status).toBe("seen");
});

story("putAway: she looks at her phone for a second while its session is being refreshed", async () => {
  const { anna, boris, annaId } = await twoFriends();
  anna.toBackground();
  await advance(2 * minute);
  server.core.sessions.endAccess(annaId);
  anna.holdAnswers(/refresh/, 3000);
  anna.toForeground();
  await advance(1000);
  anna.toBackground();
  await advance(2 * minute);
  await boris.open("Chat", { userId: annaId });
  await advance(2000);
  await send(boris, "hello");
  await advance(10_000);
  expect(anna.pushes).toHaveLength(1);
});

story("callMeBack: a call starts her app in the background, and his message still notifies her", async () => {
  const { anna, boris, annaId } = await twoFriends();
  anna.close();
  await advance(minute); // the server notices
  await call(boris, anna);
  anna.start();
  if (anna.app) anna.app.state = "background";
  await advance(20_000);
  await hangUp(boris);
  await advance(8000);
  const count = anna.pushes.length;
  await boris.open("Chat", { userId: annaId });
  await advance(2000);
  await send(boris, "Call me back!");
  await advance(5000);
  expect(anna.pushes).toHaveLength(count + 1);
});

days(chats, [1, 2]);
