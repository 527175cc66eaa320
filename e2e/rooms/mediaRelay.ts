/**
 * WebRTC relay that runs in its own page. Each participant has two connections to it: one for sending, one for
 * receiving the tracks of all others.
 */
export function createRelay() {
  const senders = new Map<string, RTCPeerConnection>();
  const receivers = new Map<string, RTCPeerConnection>();
  const tracks = new Map<string, MediaStreamTrack>();

  const find = (lines: Map<string, RTCPeerConnection>, person: string) => {
    const line = lines.get(person) ?? new RTCPeerConnection();
    lines.set(person, line);
    return line;
  };

  /** Waits until all ICE candidates are included. */
  const describe = async (line: RTCPeerConnection) => {
    await line.setLocalDescription();
    const isComplete = () => line.iceGatheringState === "complete";
    await new Promise<void>((resolve) => {
      line.addEventListener("icegatheringstatechange", () => isComplete() && resolve());
      if (isComplete()) resolve();
    });
    return line.localDescription?.sdp ?? "";
  };

  return {
    /** Closes a person's earlier connections: the ids of people repeat in each test. */
    reset(person: string) {
      for (const lines of [senders, receivers]) {
        lines.get(person)?.close();
        lines.delete(person);
      }
    },
    async answer(person: string, sdp: string) {
      const line = find(senders, person);
      line.ontrack = ({ track }) => tracks.set(`${person} ${track.kind}`, track);
      await line.setRemoteDescription({ type: "offer", sdp });
      return describe(line);
    },
    async offer(person: string) {
      const line = find(receivers, person);
      if (line.signalingState === "stable" && !line.sctp) line.createDataChannel("_reliable");
      return describe(line);
    },
    accept: (person: string, sdp: string) =>
      find(receivers, person).setRemoteDescription({ type: "answer", sdp }),
    /** Returns the id of the stream that contains the track. */
    pass(from: string, kind: string, to: string) {
      const track = tracks.get(`${from} ${kind}`);
      const stream = new MediaStream();
      if (track) find(receivers, to).addTrack(track, stream);
      return stream.id;
    },
  };
}
