/*
 * Holds the roadside and weigh station dialogues, one group per lesson. Each row becomes a Phrase
 * that carries its group's speaker, and the groups are joined at the end into the pool used for
 * wrong replies and for the exam.
 */
import { itemUlid, type Phrase } from '../items';

type Row = [tag: string, said: string, reply: string, explain: string];

const phrases = (speaker: string, ...rows: Row[]) =>
  rows.map(([tag, headword, reply_en, explain]): Phrase => {
    // The tag must be unique among items of every kind, because due items are tracked by the ulid
    // made from it.
    return { kind: 'dialogue', ulid: itemUlid(tag), speaker, headword, reply_en, explain };
  });

export const DOCUMENTS = phrases(
  'officer',
  ['LICENSE', 'May I see your license, please?', 'Here is my license.', 'Say what you are handing over.'],
  [
    'MEDICAL',
    'Do you have your medical card?',
    "Yes, it's in my wallet.",
    'Say where a paper is before you reach for it.',
  ],
  [
    'LOGS',
    'Can you send me your logs?',
    'I can transfer them now.',
    'The officer wants today and the seven days before.',
  ],
);

export const TRIP = phrases(
  'officer',
  ['HEADED', 'Where are you headed?', "I'm going to Denver.", '“Headed” means going. Name the city.'],
  ['HAULING', 'What are you hauling?', 'I have a load of produce.', 'Name the freight as your papers do.'],
  ['START', 'When did you start driving today?', 'I started at six.', 'Your answer must agree with your log.'],
);

export const SCALE = phrases(
  'scale officer',
  ['GROSS', 'What is your gross weight?', 'About 78,000 pounds.', 'Gross weight is truck, trailer and load together.'],
  [
    'TANDEMS',
    'You are over on your trailer axles.',
    'May I slide the tandems?',
    'Moving the axles shifts weight between them.',
  ],
  ['PARK', 'Pull around and bring your papers in.', 'Where should I park?', 'Ask when you are not sure where to go.'],
);

/**
 * A new group has to be added here too, or its phrases never reach the exam. The exam takes eight
 * of these nine, so one is left out each time.
 */
export const PHRASES = [...DOCUMENTS, ...TRIP, ...SCALE];
