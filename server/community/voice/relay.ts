import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { setTimeout as delay } from 'node:timers/promises';
import { DisconnectReason } from '@livekit/protocol';
import { Participant } from './Participant';
import type { Seat } from './pairing';
import { createSignalling, type WebSocket } from './signalling';

/** A client that is told to leave hangs up by itself. Cut off before that, it would report a failure. */
const TIME_TO_LEAVE_MS = 3000;

const SERVER = { serverInfo: { version: '1.9.0', protocol: 9 }, pingInterval: 30, pingTimeout: 120, fastPublish: true };

export type Relay = ReturnType<typeof createRelay>;

/** Speaks as much of LiveKit's signalling as a call of two needs, and hands each one's voice to the other. */
export function createRelay() {
  const signalling = createSignalling();
  const present = new Map<Participant, Seat>();
  let isClosed = false;

  async function drop(participant: Participant): Promise<void> {
    const seat = present.get(participant);
    if (!seat) return;
    present.delete(participant);
    seat.isConnected = [...present.values()].includes(seat);
    await participant.close();
  }

  function enter(seat: Seat, socket: WebSocket): void {
    // After a reload the earlier connection may still be there.
    for (const [earlier, taken] of present) if (taken === seat) void drop(earlier);
    const me = new Participant(seat.me.ulid, socket);
    const [partner] = [...present].find(([, other]) => other.pairing === seat.pairing) ?? [];
    present.set(me, seat);
    seat.isConnected = true;
    for (const end of ['close', 'error'] as const) socket.on(end, () => void drop(me));
    seat.pairing.onEnd.push(() => {
      me.send({ case: 'leave', value: { reason: DisconnectReason.ROOM_DELETED } });
      void delay(TIME_TO_LEAVE_MS, me, { ref: false }).then(drop);
    });
    const room = { sid: `RM_${seat.pairing.ulid}`, name: seat.pairing.ulid };
    me.send({
      case: 'join',
      value: { ...SERVER, room, participant: me.info, otherParticipants: partner ? [partner.info] : [] },
    });
    if (!partner) return;
    partner.meet(me);
    me.meet(partner);
  }

  return {
    admit(seat: Seat, request: IncomingMessage, socket: Duplex, head: Buffer): void {
      if (isClosed || seat.pairing.ended_at) socket.destroy();
      else signalling.handleUpgrade(request, socket, head, (opened) => enter(seat, opened));
    },
    async close(): Promise<void> {
      isClosed = true;
      await Promise.all([...present.keys()].map(drop));
    },
  };
}
