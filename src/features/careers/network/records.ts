/** Somebody in the phone's address book who has a name and a number. */
export type InviteContact = {
  id: string;
  name: string;
  /** The first number, as it is written there. */
  phone: string;
  image: string | null;
};

/** What the server knows of a phone number: "invite" is nobody's, "joined" that of a user who isn't connected. */
export type ContactStatus = {
  phone: string;
  status: 'invite' | 'joined' | 'requested' | 'connected';
  user_ulid?: string | null;
};

export type JoinedInvitee = { name: string; pending_approval: boolean };

export type InviteInfo = { code: string; inviter_name: string | null };

export type InviteAcceptResult = {
  /** False when there was nothing to credit to the code's owner. */
  attributed: boolean;
};

/** A connection, or a request for one that waits for the user. */
export type Connection = {
  /** Of the other user; in a request, of the request. */
  ulid: string;
  name: string;
  phone: string;
  avatar_url: string | null;
  from_invite?: boolean;
};

export const RECOMMENDATION_RELATIONS = [
  'worked_together',
  'drove_for_me',
  'dispatched_me',
  'managed_me',
  'other',
] as const;

export type Recommendation = { relation: (typeof RECOMMENDATION_RELATIONS)[number]; text: string };

export type ReceivedRecommendation = Recommendation & { ulid: string; author: string; hidden: boolean };

/** Somebody who wrote to the user ("messaged") or else opened the public profile. */
export type ProfileInterest = { name: string; company: string | null; kind: string; last_at: string };
