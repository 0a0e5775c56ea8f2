/*
 * Plays the server's part of the LiveKit signalling protocol for one client in a call between two.
 * The client's voice comes in on one peer connection, and its packets are written to the partner's
 * track, which the partner's second connection sends out. Incoming messages and the offers to the
 * client run one after another through a single promise chain. A call needs meet on both
 * participants, since each one stores just its own partner.
 */
import { ParticipantInfo, ParticipantInfo_State, SignalRequest, SignalResponse, TrackInfo } from '@livekit/protocol';
import { useAudioLevelIndication as audioLevelExtension, MediaStreamTrack, RTCPeerConnection } from 'werift';
import type { WebSocket } from './signalling';

type Message = NonNullable<NonNullable<ConstructorParameters<typeof SignalResponse>[0]>['message']>;

/**
 * Offered when the connections are set up and used again to find the level by its uri in each
 * packet.
 */
const AUDIO_LEVEL = audioLevelExtension();
/** In decibels below the loudest. */
const SPEECH_LEVEL = 50;
/**
 * How long someone still counts as speaking after the last loud packet, so that short gaps between
 * words don't make the indicator flicker.
 */
const SPEECH_PAUSE_MS = 600;

/** Listens on loopback only. As the "lite" side it asks no STUN server, and only answers those who reach it. */
const connect = () =>
  new RTCPeerConnection({
    iceLite: true,
    // Never asked either. Without an entry, the library would fall back to a public server.
    iceServers: [{ urls: 'stun:127.0.0.1:9' }],
    iceUseIpv4: false,
    iceUseIpv6: false,
    iceAdditionalHostAddresses: ['127.0.0.1'],
    iceInterfaceAddresses: { udp4: '127.0.0.1' },
    headerExtensions: { audio: [AUDIO_LEVEL], video: [] },
  });

/** A client's addresses are never tried or looked up. */
const withoutCandidates = (sdp: string) => sdp.replace(/a=(candidate:|end-of-candidates).*\r\n/g, '');

/** One client in a room: its signalling, a connection for its voice and one for its partner's. */
export class Participant {
  readonly info: ParticipantInfo;
  private isSpeaking = false;
  private readonly inbound = connect();
  private readonly outbound = connect();
  /**
   * What this client hears: the partner writes its packets here, and the outbound connection sends
   * them.
   */
  private readonly voice = new MediaStreamTrack({ kind: 'audio' });
  private partner: Participant | undefined;
  /**
   * Set once the partner's track has been offered, so that repeated calls of meet don't add a
   * second one.
   */
  private hears = false;
  private spokeAt = 0;
  /**
   * The tail of the queue; each new step is chained to it.
   */
  private work = Promise.resolve();

  constructor(
    identity: string,
    private readonly socket: WebSocket,
  ) {
    const permission = { canPublish: true, canSubscribe: true };
    this.info = new ParticipantInfo({
      sid: `PA_${identity}`,
      identity,
      state: ParticipantInfo_State.ACTIVE,
      permission,
    });
    this.inbound.onTrack.subscribe((track) => {
      track.onReceiveRtp.subscribe((packet, extensions) => {
        this.noteLevel(extensions?.[AUDIO_LEVEL.uri]);
        // Each connection numbers its header extensions anew: the partner's would misread these.
        Object.assign(packet.header, { extension: false, extensions: [] });
        // Without a partner the packet is dropped.
        this.partner?.voice.writeRtp(packet);
      });
    });
    // Decoding happens inside the queued step, so bytes that can't be read also end the
    // connection.
    socket.on('message', (bytes) => this.inTurn(() => this.answer(SignalRequest.fromBinary(bytes))));
  }

  send(message: Message): void {
    this.socket.send(new SignalResponse({ message }).toBinary());
  }

  /**
   * Called again when the partner publishes a track. The update goes out before the offer, so the
   * client knows the participant to whom the offered track belongs.
   */
  meet(partner: Participant): void {
    this.partner = partner;
    this.send({ case: 'update', value: { participants: [partner.info] } });
    this.inTurn(() => this.listenToPartner());
  }

  async close(): Promise<void> {
    this.socket.terminate();
    this.info.state = ParticipantInfo_State.DISCONNECTED;
    // Must come before the partner is cleared, or the partner would not learn of the departure.
    this.announce();
    this.partner = undefined;
    // Lets the queued steps finish before the connections they use are closed.
    await this.work;
    await Promise.allSettled([this.inbound.close(), this.outbound.close()]);
  }

  /** A client that says something senseless is cut off. */
  private inTurn(step: () => Promise<void>): void {
    // The catch also leaves the chain fulfilled, so one failed step doesn't hold up the later
    // ones.
    this.work = this.work.then(step).catch(() => this.socket.terminate());
  }

  private announce(): void {
    this.info.version += 1;
    for (const one of [this, this.partner]) one?.send({ case: 'update', value: { participants: [this.info] } });
  }

  private async answer({ message }: SignalRequest): Promise<void> {
    switch (message.case) {
      case 'offer': {
        // The order is fixed: an answer can be made only once the offer is set, and the text to
        // send is read from the local description after that.
        await this.inbound.setRemoteDescription({ type: 'offer', sdp: withoutCandidates(message.value.sdp) });
        await this.inbound.setLocalDescription(await this.inbound.createAnswer());
        const sdp = this.inbound.localDescription?.sdp ?? '';
        return this.send({ case: 'answer', value: { type: 'answer', sdp, id: message.value.id } });
      }
      // Completes the offer that listenToPartner sent.
      case 'answer':
        await this.outbound.setRemoteDescription({ type: 'answer', sdp: withoutCandidates(message.value.sdp) });
        return;
      case 'addTrack': {
        const { cid, type, source } = message.value;
        const track = new TrackInfo({ sid: `TR_${this.info.identity}`, type, source, mimeType: 'audio/opus' });
        this.info.tracks = [track];
        this.send({ case: 'trackPublished', value: { cid, track } });
        this.announce();
        // A partner who joined before this track existed had nothing to listen to, so it is made
        // to meet this participant again.
        return this.partner?.meet(this);
      }
      case 'mute':
        for (const track of this.info.tracks) track.muted = message.value.muted;
        // While muted, the client may send no packets that would end the speaking state, so it is
        // ended here.
        this.setSpeaking(false);
        return this.announce();
      case 'ping':
        return this.send({ case: 'pong', value: message.value });
    }
  }

  private async listenToPartner(): Promise<void> {
    const from = this.partner?.info;
    const track = from?.tracks[0];
    if (this.hears || !track) return;
    // Set before the first await, and not reset if the offer fails.
    this.hears = true;
    this.outbound.addTransceiver(this.voice, { direction: 'sendonly' });
    // The library's own stream names are then removed, and one is put after the first mid line.
    // For a partner with the identity U2 it reads "a=msid:PA_U2|TR_U2 TR_U2".
    await this.outbound.setLocalDescription(await this.outbound.createOffer());
    // The client tells whose track it is by the stream's name.
    const sdp = (this.outbound.localDescription?.sdp ?? '')
      .replace(/a=(ssrc:\d+ )?msid:.*\r\n/g, '')
      .replace(/a=mid:.*\r\n/, `$&a=msid:${from.sid}|${track.sid} ${track.sid}\r\n`);
    this.send({ case: 'offer', value: { type: 'offer', sdp } });
  }

  private noteLevel(indication: unknown): void {
    // A packet without a level counts as silence: infinity is never below the limit.
    const { level = Number.POSITIVE_INFINITY } = (indication ?? {}) as { level?: number };
    // Smaller numbers are louder: 30 counts as speech, 50 no longer does.
    if (level < SPEECH_LEVEL) this.spokeAt = Date.now();
    // Judged at each packet. A loud one at 0 ms keeps the state on for quiet ones up to 599 ms,
    // and the first from 600 ms on ends it.
    this.setSpeaking(!this.info.tracks[0]?.muted && Date.now() - this.spokeAt < SPEECH_PAUSE_MS);
  }

  private setSpeaking(active: boolean): void {
    // Packets arrive many times a second, so the partner is told only of changes.
    if (active === this.isSpeaking) return;
    this.isSpeaking = active;
    const speakers = [{ sid: this.info.sid, level: Number(active), active }];
    this.partner?.send({ case: 'speakersChanged', value: { speakers } });
  }
}
