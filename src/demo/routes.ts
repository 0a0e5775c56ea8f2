/*
 * Answers the app's API requests from sample records: each row of the table pairs a pattern with
 * an answer. demoRespond goes through the rows from the top, takes the first whose method and
 * pattern fit, and hands out its data or, if that is a function, calls it with the path and the
 * body. Trucks, trailers, the user type and the voice chat are kept in ./state, changed by POST
 * and PATCH rows and read by functions at each request. A fixture that is wrapped directly in a
 * row is wrapped once, on import.
 */
import { entryOf, idAfter, type Json, page, wrapped } from './answer';
import { academyCatalogFixture } from './fixtures/academyCatalog';
import { academyGlossaryFixture } from './fixtures/academyItems';
import { academyElpTestFixture, academyReviewFixture, lessonOf } from './fixtures/academyLessons';
import { bankAccountsFixture, bankTransactionsFixture } from './fixtures/bank';
import {
  awayDaysFixture,
  currentWeekFixture,
  fuelLogsFixture,
  insightsFixture,
  personalExpensesFixture,
  personalLoadsFixture,
  personalStatementsFixture,
  statementsSummaryFixture,
  taxPackageFixture,
} from './fixtures/books';
import { cabFixture } from './fixtures/cab';
import { carrierDetailsFixture, carrierPolicyFixture, carriersFixture } from './fixtures/carriers';
import { chatContactsFixture, chatThreadsFixture, conversationsFixture, sentMessage } from './fixtures/chats';
import {
  calculationTemplatesFixture,
  categoriesFixture,
  jobFiltersFixture,
  plansFixture,
  regionsFixture,
} from './fixtures/choices';
import {
  facilityDetailFixture,
  facilityFixture,
  followedPostsFixture,
  forumComments,
  forumPost,
  forumPostsFixture,
  forumTopicsFixture,
  postedReview,
  recentReviewsFixture,
  reviewsFixture,
} from './fixtures/community';
import { costSummaryFixture, costsFixture } from './fixtures/costs';
import { dossierFixture } from './fixtures/dossier';
import { driverPersonalFixture } from './fixtures/driverPersonal';
import { earningsFixture } from './fixtures/earnings';
import { expenseDetail, expenseList, expenseSummary } from './fixtures/expenses';
import { inboxEmailFixture, inboxFixture } from './fixtures/inbox';
import { emergencyContactsFixture, handoversFixture, odometerFixture, ptiFixture } from './fixtures/inspections';
import {
  applicationsFixture,
  jobAlertsFixture,
  jobDetailFixture,
  jobFavoritesFixture,
  jobFixture,
  resumeFixture,
} from './fixtures/jobs';
import { driverLoadsFixture, expenseOptionsFixture, loadDetail } from './fixtures/loads';
import { loadsMetricsFixture } from './fixtures/loadsMetrics';
import {
  maintenanceFixture,
  maintenanceSummaryFixture,
  serviceDueFixture,
  serviceItemFixture,
  serviceScheduleFixture,
} from './fixtures/maintenance';
import {
  companyPageFixture,
  listingDetailFixture,
  marketFavoritesFixture,
  marketFeedFixture,
  myListingFixture,
  myListingsFixture,
  newListingFixture,
  recommendedFixture,
} from './fixtures/market';
import { listingLeadsFixture, marketChatsFixture, marketChatThreadFixture } from './fixtures/marketInbox';
import {
  connectionRequestsFixture,
  connectionsFixture,
  employmentsFixture,
  inviteCodeFixture,
  inviteLandingFixture,
  inviteLookupFixture,
  myInvitesFixture,
  profileInterestFixture,
  recommendationsFixture,
} from './fixtures/network';
import { badgesFixture, notificationsFixture } from './fixtures/notifications';
import { settlementDetailFixture, settlementEmailFixture, settlementsFixture } from './fixtures/settlements';
import { taxSummaryFixture } from './fixtures/taxSummary';
import { demoTrailerFixture, demoTruckFixture } from './fixtures/units';
import { addTrailer, addTruck, demoRouletteState, demoState, joinRoulette, keepUserType, leaveRoulette } from './state';
import { demoUser } from './user';

/**
 * The end of a pattern decides what it takes. With $ alone a query string is refused: /me$ does
 * not fit "/api/v1/me?x=1". With (\?|$) a list fits with or without a query, but not a deeper
 * path: trucks(\?|$) takes "/personal/trucks?sort=unit" and leaves "/personal/trucks/DNT1" to the
 * detail row. With no end at all everything below fits too, so /personal/resume/interest has to
 * stand above /personal/resume. No pattern may carry the g flag, because test would then start
 * from where the last match ended.
 */
type Row = {
  /** Searched anywhere in the path, query string included. */
  re: RegExp;
  /** Absent: every method. */
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH';
  /**
   * A plain value is made on import and the same object goes out each time, so it suits answers
   * that depend on nothing. A function is called per request, for answers that need an id, the
   * body or the state. Returning undefined equals having no row: demoRespond gives undefined in
   * both cases and does not go on to later rows. An endpoint with nothing to show therefore still
   * sends something, such as wrapped(null) or page([]). What is put here has to survive JSON
   * unchanged, so no Date and no NaN.
   */
  data: Json | ((path: string, body: unknown) => Json | undefined);
};

/**
 * Builds the profile anew at each request, because the type can change while the app runs. The
 * spread copies demoUser, so the sample user itself stays as it is, and user_type comes after it
 * to win over one in the record. Both /me rows use it: the one for PATCH once it has kept the
 * type, and the one without a method directly. After a PATCH with user_type "driver" a later GET
 * shows "driver" too, with the other members as in demoUser.
 */
const currentUser = () => ({ ...demoUser, user_type: demoState.userType });

/**
 * Shared by the lists of trucks and trailers. The sample state has no separate archived units, so
 * a path with the word "archived" gets an empty page: "/personal/trucks?archived=1" gives no
 * records, while "/personal/trucks?sort=unit" gives the whole list in its stored order. The
 * callers read demoState's list inside a function, at the moment of the request, so a unit created
 * by POST is there in the next answer; a list read on import could miss it.
 */
const units = (path: string, list: readonly Json[]) => page(path.includes('archived') ? [] : list);

/** The first row that fits a request answers it, so a narrower pattern stands above a wider one. */
export const routes: readonly Row[] = [
  { method: 'POST', re: /\/api\/v1\/community\/roulette\/(join|next)$/, data: joinRoulette },
  { method: 'POST', re: /\/api\/v1\/community\/roulette\/(leave|block)$/, data: leaveRoulette },
  { method: 'POST', re: /\/api\/v1\/community\/roulette\/report$/, data: { message: 'Report received.' } },
  { method: 'GET', re: /\/api\/v1\/community\/roulette(\?|$)/, data: () => demoRouletteState },
  { re: /\/api\/v1\/training\/catalog/, data: wrapped(academyCatalogFixture) },
  {
    method: 'PUT',
    re: /\/api\/v1\/training\/lessons\/[^/]+\/progress/,
    data: wrapped({ position: 1, total: 3, percent: 33 }),
  },
  { re: /\/api\/v1\/training\/lessons\//, data: (path) => wrapped(lessonOf(path)) },
  { re: /\/api\/v1\/training\/review/, data: wrapped(academyReviewFixture) },
  { re: /\/api\/v1\/training\/elp-test/, data: wrapped(academyElpTestFixture) },
  { re: /\/api\/v1\/training\/glossary/, data: wrapped(academyGlossaryFixture) },
  {
    method: 'POST',
    re: /\/api\/v1\/training\/attempts/,
    data: wrapped({ results: [], stats: academyCatalogFixture.stats }),
  },
  {
    method: 'PATCH',
    re: /\/api\/v1\/me$/,
    // Keeps the type first and builds the answer second; the other way round the reply would still
    // show the old type. Only the user type is taken over: a body with user_type "driver" and
    // another name changes the type and leaves the name. The body arrives unchecked and may be
    // null, a string or absent, which keepUserType has to bear without throwing. This row must
    // stay above the /me row without a method, which fits PATCH as well and would answer with the
    // profile but keep nothing.
    data: (_path, body) => {
      keepUserType(body);
      return currentUser();
    },
  },
  { re: /\/api\/v1\/me$/, data: currentUser },
  { re: /\/community\/reviews\/recent/, data: wrapped(recentReviewsFixture) },
  { method: 'POST', re: /\/community\/reviews$/, data: postedReview },
  { re: /\/community\/reviews/, data: reviewsFixture },
  { re: /\/community\/forum\/topics/, data: wrapped(forumTopicsFixture) },
  { re: /\/community\/forum\/following/, data: wrapped(followedPostsFixture) },
  { re: /\/community\/forum\/posts(\?|$)/, data: { data: forumPostsFixture, next_cursor: null } },
  { re: /\/personal\/loads(\?|$)/, data: personalLoadsFixture },
  { re: /\/personal\/expenses(\?|$)/, data: personalExpensesFixture },
  { re: /\/driver\/expenses\/options/, data: expenseOptionsFixture },
  { re: /\/personal\/statements\/summary/, data: statementsSummaryFixture },
  { re: /\/personal\/statements(\?|$)/, data: personalStatementsFixture },
  { re: /\/personal\/insights\/current-week/, data: currentWeekFixture },
  { re: /\/personal\/insights(\?|$)/, data: insightsFixture },
  { method: 'POST', re: /\/personal\/trucks$/, data: (_path, body) => wrapped(addTruck(body)) },
  { method: 'POST', re: /\/personal\/trailers$/, data: (_path, body) => wrapped(addTrailer(body)) },
  { re: /\/personal\/trucks\/[^/]+$/, data: wrapped(demoTruckFixture) },
  { re: /\/personal\/trucks(\?|$)/, data: (path) => units(path, demoState.trucks) },
  { re: /\/personal\/trailers\/[^/]+$/, data: wrapped(demoTrailerFixture) },
  { re: /\/personal\/trailers(\?|$)/, data: (path) => units(path, demoState.trailers) },
  { re: /\/personal\/costs\/summary/, data: costSummaryFixture },
  { method: 'POST', re: /\/personal\/costs$/, data: wrapped({ ...costsFixture.data[0] }) },
  { re: /\/personal\/costs(\?|$)/, data: costsFixture },
  { re: /\/personal\/service-schedules\/due/, data: serviceDueFixture },
  { method: 'GET', re: /\/personal\/service-schedules(\?|$)/, data: serviceScheduleFixture },
  { re: /\/personal\/service-schedules/, data: serviceItemFixture },
  { re: /\/personal\/cab(\?|$)/, data: cabFixture },
  { method: 'POST', re: /\/driver\/roadside$/, data: wrapped({ notified: 2 }) },
  { re: /\/personal\/maintenance\/summary/, data: maintenanceSummaryFixture },
  { re: /\/personal\/maintenance(\?|$)/, data: maintenanceFixture },
  { re: /\/personal\/pti(\?|$)/, data: ptiFixture },
  { re: /\/personal\/odometer(\?|$)/, data: odometerFixture },
  { re: /\/personal\/handovers(\?|$)/, data: handoversFixture },
  { re: /\/personal\/emergency-contacts(\?|$)/, data: emergencyContactsFixture },
  { re: /\/personal\/employments(\?|$)/, data: employmentsFixture },
  { re: /\/personal\/carriers\/[^/]+\/policies\/[^/?]+/, data: carrierPolicyFixture },
  { method: 'POST', re: /\/driver\/policies\/[^/]+\/acknowledge/, data: { version: 1 } },
  {
    re: /\/personal\/carriers\/([^/?]+)(\?|$)/,
    // Looks the carrier up by the id in the path: "/api/v1/personal/carriers/CAR1?from=list" gives
    // "CAR1", as idAfter cuts at the next slash or question mark. entryOf takes own members only,
    // so "constructor" finds no record. An unknown id yields undefined, the same as a request
    // without a row. The pattern allows no slash after the id, so "CAR1/policies/POL2" goes to the
    // policies row and "CAR1/review" to the one near the end of the table. The bare list has no id
    // and falls to the next row.
    data: (path) => entryOf(carrierDetailsFixture, idAfter('/personal/carriers', path)),
  },
  { re: /\/personal\/carriers(\?|$)/, data: carriersFixture },
  { method: 'POST', re: /\/driver\/chats\/[^/]+\/messages$/, data: sentMessage },
  {
    re: /\/driver\/chats\/([^/]+)\/messages(\?|$)/,
    // Unlike a carrier, a chat that has no record gets an empty thread instead of undefined, so
    // the request still has an answer. For "/driver/chats/CT_DISP/messages" the id is "CT_DISP";
    // what follows the next slash is cut off. idAfter looks for its folder as plain text, so the
    // folder here and the one in the pattern must be changed together. The POST row has to stay
    // above this one, which has no method and would answer a sent message with the whole thread.
    data: (path) => entryOf(chatThreadsFixture, idAfter('/driver/chats', path)) ?? wrapped([]),
  },
  { re: /\/me\/invite-code(\?|$)/, data: inviteCodeFixture },
  { re: /\/me\/invites\/[^/]+\/accept(\?|$)/, data: wrapped({ attributed: true, inviter_name: 'Owen P.' }) },
  { re: /\/me\/invites(\?|$)/, data: myInvitesFixture },
  { re: /\/driver\/invites\/lookup(\?|$)/, data: inviteLookupFixture },
  { re: /\/v1\/invites\/[^/]+(\?|$)/, data: inviteLandingFixture },
  { re: /\/driver\/connections\/requests(\?|$)/, data: connectionRequestsFixture },
  { re: /\/driver\/connections\/[^/]+\/(accept|decline)(\?|$)/, data: {} },
  { re: /\/driver\/connections\/request(\?|$)/, data: {} },
  { re: /\/driver\/connections(\?|$)/, data: connectionsFixture },
  { re: /\/driver\/chat-contacts(\?|$)/, data: chatContactsFixture },
  { re: /\/driver\/chats(\?|$)/, data: conversationsFixture },
  { re: /\/personal\/settings/, data: wrapped({ weekly_goal_cents: 300000, goal_push_enabled: true }) },
  { re: /\/personal\/away-days/, data: awayDaysFixture },
  { re: /\/personal\/tax-packages\/[^/]+$/, data: taxPackageFixture },
  { re: /\/personal\/tax-packages/, data: page([taxPackageFixture]) },
  { re: /\/personal\/fuel-logs/, data: fuelLogsFixture },
  { re: /\/personal\/jobs\/[^/]+$/, data: jobDetailFixture },
  { method: 'POST', re: /\/personal\/jobs\/[^/]+\/phone$/, data: { phone: '(214) 555-0142' } },
  { method: 'POST', re: /\/personal\/jobs\/[^/]+\/message$/, data: wrapped({ conversation_ulid: 'DCHAT1' }) },
  { re: /\/marketplace\/plans/, data: wrapped(plansFixture) },
  { re: /\/personal\/job-favorites/, data: jobFavoritesFixture },
  { method: 'POST', re: /\/personal\/jobs\/[^/]+\/favorite$/, data: { favorited: true } },
  { re: /\/marketplace\/chats\/[^/]+\/messages/, data: marketChatThreadFixture },
  { re: /\/marketplace\/chats(\?|$)/, data: marketChatsFixture },
  { re: /\/marketplace\/recommended/, data: recommendedFixture },
  { re: /\/marketplace\/location/, data: wrapped({ mode: 'nationwide' }) },
  { re: /\/marketplace\/companies\/[^/]+$/, data: companyPageFixture },
  { re: /\/marketplace\/job-filters/, data: jobFiltersFixture },
  { re: /\/personal\/jobs(\?|$)/, data: page([jobFixture]) },
  { re: /\/personal\/applications/, data: applicationsFixture },
  { re: /\/personal\/job-alerts/, data: jobAlertsFixture },
  { re: /\/personal\/resume\/interest/, data: profileInterestFixture },
  { re: /\/personal\/recommendations(\?|$)/, data: recommendationsFixture },
  { re: /\/personal\/resume/, data: resumeFixture },
  { re: /\/personal\/bank\/accounts/, data: wrapped(bankAccountsFixture) },
  { re: /\/personal\/bank\/transactions/, data: bankTransactionsFixture },
  { re: /\/personal\/bank\/link-token/, data: { link_token: 'demo-link-sandbox' } },
  { re: /\/community\/facilities\/[^/]+$/, data: facilityDetailFixture },
  { re: /\/community\/facilities(\?|$)/, data: page([facilityFixture]) },
  { re: /\/driver\/loads\/metrics(\?|$)/, data: loadsMetricsFixture },
  { re: /\/driver\/loads\/([^/?]+)$/, data: loadDetail },
  { re: /\/driver\/loads(\?|$)/, data: driverLoadsFixture },
  { re: /\/driver\/settlements\/[^/?]+\/email$/, data: settlementEmailFixture },
  { re: /\/driver\/settlements\/[^/?]+$/, data: settlementDetailFixture },
  { re: /\/driver\/settlements(\?|$)/, data: settlementsFixture },
  { re: /\/driver\/earnings(\?|$)/, data: earningsFixture },
  { re: /\/driver\/personal(\?|$)/, data: driverPersonalFixture },
  { re: /\/driver\/1099(\?|$)/, data: taxSummaryFixture },
  { re: /\/driver\/dvirs(\?|$)/, data: page([]) },
  { re: /\/me\/badges(\?|$)/, data: badgesFixture },
  { re: /\/(driver|me)\/notifications/, data: notificationsFixture },
  { re: /\/marketplace\/categories/, data: wrapped(categoriesFixture) },
  { re: /\/marketplace\/regions/, data: wrapped(regionsFixture) },
  {
    re: /\/marketplace\/my\/listings\/[^/?]+\/video$/,
    data: wrapped({
      provider: 'youtube',
      url: 'https://www.youtube.com/watch?v=sample-clip',
      poster_url: null,
      duration_seconds: 60,
    }),
  },
  { re: /\/marketplace\/my\/listings\/[^/?]+$/, data: wrapped(myListingFixture) },
  { method: 'POST', re: /\/marketplace\/my\/listings(\?|$)/, data: newListingFixture },
  { re: /\/marketplace\/my\/listings(\?|$)/, data: myListingsFixture },
  { re: /\/marketplace\/my\/leads/, data: listingLeadsFixture },
  {
    re: /\/marketplace\/listings\/[^/?]+\/leads$/,
    data: { message: 'Lead created', phone: '(817) 555-0164' },
  },
  { re: /\/marketplace\/listings\/[^/?]+$/, data: wrapped(listingDetailFixture) },
  { re: /\/marketplace\/listings\?.*count=1/, data: { total: 5 } },
  { re: /\/marketplace\/listings(\?|$)/, data: marketFeedFixture },
  { re: /\/marketplace\/favorites\/count/, data: { listings: 2, jobs: 1, total: 3 } },
  { re: /\/marketplace\/favorites/, data: marketFavoritesFixture },
  { method: 'GET', re: /\/community\/forum\/posts\/[^/?]+$/, data: forumPost },
  { method: 'GET', re: /\/community\/forum\/posts\/[^/]+\/comments/, data: forumComments },
  { method: 'GET', re: /\/driver\/expenses(\?|$)/, data: expenseList },
  { method: 'GET', re: /\/driver\/expenses\/summary/, data: expenseSummary },
  { method: 'GET', re: /\/driver\/expenses\/[^/?]+$/, data: expenseDetail },
  { method: 'GET', re: /\/personal\/inbox(\?|$)/, data: inboxFixture },
  { method: 'GET', re: /\/personal\/inbox\/[^/?]+$/, data: wrapped(inboxEmailFixture) },
  { method: 'GET', re: /\/personal\/dossier$/, data: dossierFixture },
  { method: 'GET', re: /\/personal\/calculation-templates$/, data: wrapped(calculationTemplatesFixture) },
  // Only a server can read a statement, so the form offers typing it in.
  { method: 'GET', re: /\/personal\/ai\/quota$/, data: { available: false, remaining: 0, limit: 0 } },
  // Of these the sample driver has none. No answer at all would show as a failure.
  { method: 'GET', re: /\/driver\/equipment$/, data: { truck: null, trailer: null } },
  { method: 'GET', re: /\/driver\/(advances|announcements|drug-tests)(\?|$)/, data: page([]) },
  { method: 'GET', re: /\/personal\/(calculations|depreciation|onboardings|ratecon-checks)(\?|$)/, data: page([]) },
  { method: 'GET', re: /\/community\/facilities\/[^/]+\/notes$/, data: page([]) },
  { method: 'GET', re: /\/v1\/blocks$/, data: page([]) },
  { method: 'GET', re: /\/personal\/carriers\/[^/]+\/review$/, data: wrapped(null) },
  { method: 'GET', re: /\/driver\/connections\/[^/]+\/recommendation$/, data: wrapped(null) },
];
