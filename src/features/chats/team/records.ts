import type { ChatRole } from '../roles';

/** Somebody in the office whom a driver may write to. The ulid is also that of the conversation with them. */
export type ChatContact = { ulid: string; name: string; role: ChatRole; online: boolean; avatar_url: string | null };

export type ChatConversation = ChatContact & {
  last_message?: string | null;
  last_at: string | null;
  unread_count?: number;
};

/** A photo, a video or a voice message. The API has no place for one, so it stays on this phone. */
export type ChatAttachment = {
  type: 'image' | 'video' | 'voice';
  uri: string;
  width?: number | null;
  height?: number | null;
  duration_ms: number | null;
};

export type ChatMessage = {
  ulid: string;
  body?: string | null;
  sent_at: string;
  mine: boolean;
  /** Of the user's own message: the other side has read it. */
  read: boolean;
  attachment?: ChatAttachment | null;
};

export type SendInput = { body?: string; attachment?: ChatAttachment };

/** The user's message of this moment, as the phone knows it. */
export const ownMessage = (ulid: string, { body = '', attachment }: SendInput): ChatMessage => ({
  ulid,
  body,
  sent_at: new Date().toISOString(),
  mine: true,
  read: false,
  attachment: attachment ?? null,
});
