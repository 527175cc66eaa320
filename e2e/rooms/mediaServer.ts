/*
 * Stands in for a LiveKit server in tests: it speaks the signalling protocol over a WebSocket and
 * leaves the media to a relay in a browser page. Someone who enters gets a welcome, an offer for
 * receiving, and the tracks of those already there. Their own tracks are first announced, then
 * passed to the others once the connection that carries them is set up. A guest's changed info is
 * sent on to the others. Two HTTP calls let the app's server remove people or change their rights.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import {
  LeaveRequest_Action,
  ParticipantInfo,
  ParticipantInfo_State,
  ParticipantPermission,
  SignalRequest,
  SignalResponse,
  TrackInfo,
  TrackSource,
  TrackType,
} from "@livekit/protocol";
import type { Browser } from "@playwright/test";
import { type WebSocket, WebSocketServer } from "ws";
import { createRelay } from "./mediaRelay";

interface Guest {
  info: ParticipantInfo;
  send: (message: NonNullable<ConstructorParameters<typeof SignalResponse>[0]>["message"]) => void;
  /** Announced tracks that haven't arrived yet. */
  expected: TrackInfo[];
  /** Maps the relay's stream ids to the protocol's names, which consist of participant and track. */
  streams: Map<string, string>;
  /** Queue: an offer is sent after the previous one was answered. */
  lastOffer: Promise<void>;
  /**
   * Ends the wait of the offer being sent. It is replaced for each offer.
   */
  onAnswer: () => void;
}

/** Tokens contain the names in lowercase. */
const readSources = ({ canPublishSources = [] }: { canPublishSources?: string[] }): TrackSource[] =>
  canPublishSources.map((name) => TrackSource[name.toUpperCase() as keyof typeof TrackSource]);

/** Implements the part of LiveKit's protocol that small calls need. */
export async function startMediaServer(browser: Browser) {
  const page = await browser.newPage();
  const relay = await page.evaluateHandle(createRelay);
  const guests = new Set<Guest>();

  const announce = (guest: Guest) => {
    for (const other of guests)
      if (other !== guest) other.send({ case: "update", value: { participants: [guest.info] } });
  };

  // Appends to the guest's queue and returns at once. The relay is asked when the turn comes, so
  // an offer contains the tracks passed in the meantime.
  function offer(guest: Guest) {
    guest.lastOffer = guest.lastOffer.then(async () => {
      let sdp = await relay.evaluate((relay, sid) => relay.offer(sid), guest.info.sid);
      // The client reads from a stream's id whose track it carries. All names are replaced each
      // time, because a later offer describes the earlier streams again.
      for (const [stream, name] of guest.streams) sdp = sdp.replaceAll(stream, name);
      // The resolver has to be in place before the offer goes out, or a quick answer would call
      // the previous one.
      const answered = new Promise<void>((resolve) => {
        guest.onAnswer = resolve;
      });
      guest.send({ case: "offer", value: { type: "offer", sdp } });
      await answered;
    });
  }

  async function pass(from: Guest, track: TrackInfo, to: Guest) {
    const kind = track.type === TrackType.AUDIO ? "audio" : "video";
    const way = [from.info.sid, kind, to.info.sid] as const;
    const stream = await relay.evaluate((relay, way) => relay.pass(...way), way);
    // For an audio track of identity 7 the name is "PA_7|TR_PA_7_0".
    to.streams.set(stream, `${from.info.sid}|${track.sid}`);
    offer(to);
  }

  function enter(socket: WebSocket, token: string) {
    const [, claims = ""] = token.split(".");
    const { sub: identity, name, video } = JSON.parse(Buffer.from(claims, "base64url").toString());
    // Copied before the newcomer is added, so that they aren't listed among the others.
    const others = [...guests];
    const sid = `PA_${identity}`;
    // The queue begins with the relay's reset, so the first offer can't use a connection left over
    // from someone with the same id.
    const guest: Guest = {
      info: new ParticipantInfo({
        sid,
        identity,
        name,
        state: ParticipantInfo_State.ACTIVE,
        permission: { canPublish: true, canSubscribe: true, canPublishSources: readSources(video) },
      }),
      send: (message) => socket.send(new SignalResponse({ message }).toBinary()),
      expected: [],
      streams: new Map(),
      lastOffer: relay.evaluate((relay, sid) => relay.reset(sid), sid),
      onAnswer: () => {},
    };
    guests.add(guest);
    const otherParticipants = others.map(({ info }) => info);
    const welcome = {
      participant: guest.info,
      otherParticipants,
      subscriberPrimary: true,
      serverVersion: "1.8.0",
    };
    guest.send({ case: "join", value: welcome });
    announce(guest);
    offer(guest);
    // Tracks announced before the newcomer came are passed on now. Later ones follow when their
    // sender's offer arrives.
    for (const other of others) for (const track of other.info.tracks) void pass(other, track, guest);

    socket.on("message", (data: Buffer) => void handleMessage(guest, SignalRequest.fromBinary(data).message));
    socket.on("close", () => {
      guests.delete(guest);
      guest.info.state = ParticipantInfo_State.DISCONNECTED;
      announce(guest);
    });
  }

  async function handleMessage(guest: Guest, message: SignalRequest["message"]) {
    const { sid, tracks } = guest.info;
    switch (message.case) {
      case "addTrack": {
        const { cid, type, source } = message.value;
        // The id is made of person and type, so it holds one audio and one video track per person.
        // A second of the same type would get the same id.
        const track = new TrackInfo({ sid: `TR_${sid}_${type}`, type, source });
        tracks.push(track);
        // Nothing has been sent yet. The track waits here for the offer that brings it.
        guest.expected.push(track);
        guest.send({ case: "trackPublished", value: { cid, track } });
        return announce(guest);
      }
      case "offer": {
        const { id, sdp: theirs } = message.value;
        const sdp = await relay.evaluate((relay, [sid, sdp]) => relay.answer(sid, sdp), [
          sid,
          theirs,
        ] as const);
        // The relay has stored the new tracks by the time its answer is ready, so they can be
        // passed on right after it.
        guest.send({ case: "answer", value: { type: "answer", sdp, id } });
        // The splice empties the list while reading it, so a later offer doesn't pass the same
        // tracks again.
        for (const track of guest.expected.splice(0))
          for (const other of guests) if (other !== guest) void pass(guest, track, other);
        return;
      }
      case "answer":
        await relay.evaluate((relay, [sid, sdp]) => relay.accept(sid, sdp), [
          sid,
          message.value.sdp,
        ] as const);
        // Called after the relay has accepted the answer, since the next offer in the queue needs
        // a settled connection.
        return guest.onAnswer();
      case "mute": {
        const track = tracks.find((track) => track.sid === message.value.sid);
        if (track) track.muted = message.value.muted;
        return announce(guest);
      }
    }
  }

  /** Stops tracks that the participant may no longer send. */
  function restrict(guest: Guest, permission: ParticipantPermission) {
    const { info, send } = guest;
    info.permission = permission;
    const sources = permission.canPublishSources;
    // An empty list of sources allows everything. With just the microphone listed, a camera track
    // is taken back and the audio stays.
    const isAllowed = ({ source }: TrackInfo) => sources.length === 0 || sources.includes(source);
    for (const { sid } of info.tracks.filter((track) => !isAllowed(track)))
      send({ case: "trackUnpublished", value: { trackSid: sid } });
    info.tracks = info.tracks.filter(isAllowed);
    send({ case: "update", value: { participants: [info] } });
    announce(guest);
  }

  // The client library tries a newer version of the protocol first, and falls back to this one after a 404.
  const http = createServer(async (request, answer) => {
    const [, order] = request.url?.match(/\/(Remove|Update)Participant$/) ?? [];
    if (!order) return answer.writeHead(404, { "access-control-allow-origin": "*" }).end();
    const { identity, permission } = JSON.parse((await request.toArray()).join(""));
    for (const guest of guests)
      if (guest.info.identity !== identity) continue;
      else if (order === "Update") restrict(guest, ParticipantPermission.fromJson(permission));
      else guest.send({ case: "leave", value: { action: LeaveRequest_Action.DISCONNECT } });
    answer.end("{}");
  });
  const sockets = new WebSocketServer({ noServer: true });
  http.on("upgrade", (request, socket, head) => {
    const { pathname, searchParams } = new URL(request.url ?? "", "ws://localhost");
    if (pathname !== "/rtc") return socket.end("HTTP/1.1 404 Not Found\r\n\r\n");
    sockets.handleUpgrade(request, socket, head, (client) =>
      enter(client, searchParams.get("access_token") ?? ""),
    );
  });
  // Port 0 lets the system choose a free one, which is read from the address afterwards.
  await new Promise<void>((resolve) => http.listen(0, "127.0.0.1", resolve));
  const { port } = http.address() as AddressInfo;
  return {
    url: `ws://127.0.0.1:${port}`,
    async close() {
      // Closing the HTTP server doesn't end sockets that were upgraded, so they are ended here.
      for (const client of sockets.clients) client.terminate();
      http.close();
      await page.close();
    },
  };
}
