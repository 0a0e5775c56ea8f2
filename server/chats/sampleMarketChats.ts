/*
 * Builds the sample marketplace conversations between the sample owner, the sample driver and
 * outsiders without accounts. Times are counted back from now, so the samples stay recent whenever
 * they are made.
 */
import { hoursAgo, thisYear } from '@/demo/dates';
import { marketJobRowFixture as job } from '@/demo/fixtures/market';
import { fileOrigin } from '@/demo/origin';
import { sampleAccount } from '../office/samples';
import type { ChatItem, MarketConversation, Party, Side } from './records';

/**
 * With a null id this party matches no signed-in person, so nobody can answer for it.
 */
const outsider = (name: string): Party => ({ id: null, name });

const listing = (ulid: string, title: string, picture: string, seller: Party): ChatItem => ({
  kind: 'listing',
  ulid,
  title,
  seller,
  cover_url: `${fileOrigin}/files/market/${picture}-side.svg`,
});

/** What is younger than two hours has not been read. */
function conversation(ulid: string, item: ChatItem, buyer: Party, said: [hours: number, Side, string][]) {
  // `said` has to run from oldest to newest, because the last entry is shown as the latest
  // message. Of the samples below just `DMC1-3`, said 1 hour ago by the buyer, starts as unread.
  const messages = said.map(([hours, from, body], index) => ({
    ulid: `${ulid}-${index + 1}`,
    from,
    body,
    sent_at: hoursAgo(hours),
    read: hours > 2,
  }));
  return { ulid, item, buyer, messages, blockedBy: null };
}

export function sampleMarketChats(): MarketConversation[] {
  const [owner, driver] = [sampleAccount('owner'), sampleAccount('driver')];
  // The ulid, title and picture have to agree with the market's own listing, which a test
  // compares. The year moves along: with `thisYear` at 2030 the title starts with 2025.
  const ownTruck = listing('DML1', `${thisYear - 5} Freightliner Cascadia`, 'sleeper-silver-1', owner);
  const part = listing('DMK4', 'Holmgren T-4100 turbocharger', 'turbo-red-3', outsider('Ironwood Parts Supply'));
  // Not made with `listing`, since a job has no picture and another kind.
  const posting: ChatItem = {
    kind: 'job',
    ulid: job.ulid,
    title: job.title,
    cover_url: null,
    seller: outsider(job.company_name),
  };
  return [
    conversation('DMC1', ownTruck, outsider('Luis Carranza'), [
      [27, 'buyer', 'Hello, has the truck ever had engine work?'],
      [26, 'seller', 'Only regular service, and I have all the receipts.'],
      [1, 'buyer', 'Is the truck still for sale? I can look at it on Saturday.'],
    ]),
    conversation('DMC2', posting, driver, [
      [55, 'buyer', 'Is this job still open? I have six years on reefers.'],
      [50, 'seller', 'Thanks, we will call you on Monday.'],
    ]),
    conversation('DMC3', part, driver, [
      [9, 'buyer', 'Can you ship it to Joliet this week?'],
      [7, 'seller', 'Yes, it would be there in two days.'],
    ]),
  ];
}
