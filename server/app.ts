/*
 * Puts the sample back end together: one Fastify app, one `state` in memory and the route files
 * that share it. A request has its form read, may be met by the test control, then reaches its
 * route, and the error handler turns what is thrown into a JSON message. Hooks and decorators are
 * set on the outer app, and the API routes are added in an inner plugin that inherits them.
 * `control` is optional; without it the hooks only read forms and let the answers through.
 */
import multipart from '@fastify/multipart';
import Fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { resetDemoState } from '@/demo/state';
import { academyRoutes } from './academy/academyRoutes';
import { accountRoutes } from './account/accountRoutes';
import { agreementRoutes } from './account/agreementRoutes';
import { googleRoutes } from './account/googleRoutes';
import { meRoutes } from './account/meRoutes';
import { senderOf } from './account/signedIn';
import { signInRoutes } from './account/signInRoutes';
import { createState } from './account/state';
import { bookRoutes } from './books/bookRoutes';
import { companyExpenseRoutes } from './books/companyExpenseRoutes';
import { fuelRoutes } from './books/fuelRoutes';
import { inboxRoutes } from './books/inboxRoutes';
import { personalSettingRoutes } from './books/personalSettingRoutes';
import { statementRoutes } from './books/statementRoutes';
import { yearRoutes } from './books/yearRoutes';
import { calculationRoutes } from './calculators/calculationRoutes';
import { applicationRoutes } from './careers/application/applicationRoutes';
import { carrierRoutes } from './careers/carriers/carrierRoutes';
import { employmentRoutes } from './careers/employment/employmentRoutes';
import { jobRoutes } from './careers/jobs/jobRoutes';
import { connectionRoutes } from './careers/network/connectionRoutes';
import { inviteRoutes } from './careers/network/inviteRoutes';
import { resumeRoutes } from './careers/resume/resumeRoutes';
import { marketChatRoutes } from './chats/marketChatRoutes';
import { teamChatRoutes } from './chats/teamChatRoutes';
import { communityRoutes } from './community/communityRoutes';
import { companyTruckRoutes } from './equipment/companyTruckRoutes';
import { costRoutes } from './equipment/costRoutes';
import { depreciationRoutes } from './equipment/depreciationRoutes';
import { drugTestRoutes } from './equipment/drugTestRoutes';
import { dvirRoutes } from './equipment/dvirRoutes';
import { equipmentRoutes } from './equipment/equipmentRoutes';
import { handoverRoutes } from './equipment/handoverRoutes';
import { maintenanceRoutes } from './equipment/maintenanceRoutes';
import { odometerRoutes } from './equipment/odometerRoutes';
import { planRoutes } from './equipment/planRoutes';
import { ptiRoutes } from './equipment/ptiRoutes';
import { allowOtherPorts } from './http/cors';
import { readForm } from './http/form';
import { keptFileRoutes } from './http/received';
import { Refusal } from './http/refusal';
import { answerRepeats } from './http/repeats';
import { webRoutes } from './http/webRoutes';
import { documentRoutes } from './loads/documentRoutes';
import { loadRoutes } from './loads/loadRoutes';
import { rateConRoutes } from './loads/ratecon/rateConRoutes';
import { marketRoutes } from './market/marketRoutes';
import { bankRoutes } from './money/bank/bankRoutes';
import { passkeyRoutes } from './money/bank/passkeyRoutes';
import { verificationRoutes } from './money/bank/verificationRoutes';
import { payRoutes } from './money/payRoutes';
import { badgeRoutes } from './notifications/badgeRoutes';
import { notificationRoutes } from './notifications/notificationRoutes';
import { advanceRoutes } from './office/advanceRoutes';
import { announcementRoutes } from './office/announcementRoutes';
import { approvalRoutes } from './office/approvalRoutes';
import { dashboardRoutes } from './office/dashboardRoutes';
import { accidentRoutes } from './road/accidentRoutes';
import { roadsideRoutes } from './road/roadsideRoutes';
import { sampleRoutes } from './sampleRoutes';
import type { TestControl } from './testing/control';
import { controlRoutes } from './testing/controlRoutes';
import { cabRoutes } from './wallet/cabRoutes';
import { emergencyContactRoutes } from './wallet/emergencyContactRoutes';
import { walletRoutes } from './wallet/walletRoutes';

type ServerOptions = {
  /** Folder of the web build; without it only the API is served. */
  webRoot?: string | undefined;
  /** Given by tests: records what comes in and makes requests fail. */
  control?: TestControl | undefined;
  /** Where the sample e-mails go. */
  print?: (line: string) => void;
};

/** A listing's video may have 200 MB. */
const LARGEST_FILE = 201 * 1024 * 1024;

/**
 * The slash after the name is part of the match: `/api/v1/me` is recorded, `/apis` and
 * `/_expo/entry.js` are not.
 */
const isRecorded = (url: string) => /^\/(api|auth|avatars|files)\//.test(url);

/** `sampleRoutes` answers what none of the others does, from the sample records. */
const ROUTES = [
  signInRoutes,
  googleRoutes,
  accountRoutes,
  meRoutes,
  badgeRoutes,
  personalSettingRoutes,
  payRoutes,
  bankRoutes,
  verificationRoutes,
  passkeyRoutes,
  agreementRoutes,
  notificationRoutes,
  loadRoutes,
  documentRoutes,
  rateConRoutes,
  companyExpenseRoutes,
  companyTruckRoutes,
  drugTestRoutes,
  dvirRoutes,
  maintenanceRoutes,
  odometerRoutes,
  planRoutes,
  ptiRoutes,
  accidentRoutes,
  roadsideRoutes,
  bookRoutes,
  statementRoutes,
  inboxRoutes,
  yearRoutes,
  fuelRoutes,
  equipmentRoutes,
  costRoutes,
  depreciationRoutes,
  handoverRoutes,
  calculationRoutes,
  academyRoutes,
  walletRoutes,
  cabRoutes,
  emergencyContactRoutes,
  marketRoutes,
  jobRoutes,
  applicationRoutes,
  dashboardRoutes,
  approvalRoutes,
  advanceRoutes,
  announcementRoutes,
  teamChatRoutes,
  marketChatRoutes,
  communityRoutes,
  carrierRoutes,
  employmentRoutes,
  inviteRoutes,
  connectionRoutes,
  resumeRoutes,
  sampleRoutes,
];

/** The sample back end. It keeps everything in memory and never opens a connection of its own. */
export function createServer({ webRoot, control, print = () => {} }: ServerOptions = {}): FastifyInstance {
  // With the usual limit a very long id would miss its route, and be answered with a sample record.
  const routerOptions = { maxParamLength: Number.MAX_SAFE_INTEGER };
  // Fastify's own body limit is 1 MiB, which a video would exceed. The body and a single file
  // share the same limit of 201 MiB, so a 200 MiB file leaves 1 MiB for the other parts of its
  // form. `forceCloseConnections` lets `close()` finish while clients still hold connections open.
  const app = Fastify({ bodyLimit: LARGEST_FILE, forceCloseConnections: true, routerOptions });
  // The routes and hooks keep a reference to this one object, so it may be changed but not
  // replaced.
  const state = createState();

  void app.register(multipart, { limits: { fileSize: LARGEST_FILE, files: 100, fields: 500 } });
  // Declares the property before requests come in; the hook below fills it for each of them.
  app.decorateRequest('form');
  allowOtherPorts(app);

  // At preValidation the body has been parsed but the handler hasn't run, so a request can still
  // be answered in the handler's place.
  app.addHook('preValidation', async (request, reply) => {
    // Comes before the control, so the recorded request already carries its form.
    request.form = await readForm(request);
    if (!control || !isRecorded(request.url)) return;
    control.record(request);
    // Returning `reply` tells Fastify that the answer is taken care of, and the handler doesn't
    // run.
    if (await control.meet(request, reply)) return reply;
  });
  // Uses `senderOf` and not `signedIn`, because a request without a valid token must yield
  // undefined here instead of throwing.
  answerRepeats(app, state, (request) => senderOf(state, request));
  // onSend runs after the handler has produced its answer. What a write changed in `state`
  // therefore stays changed when the control steps in here.
  app.addHook('onSend', async (request, reply) => {
    if (control?.losesAnswer(request)) control.cut(reply);
  });

  app.setErrorHandler<FastifyError | Refusal>((error, _, reply) => {
    // A refusal is an expected answer, so it isn't logged. The details are spread after the
    // message and would replace it if they had a `message` of their own.
    if (error instanceof Refusal) {
      return reply
        .code(error.status)
        .headers(error.headers)
        .send({ message: error.message, ...error.details });
    }
    // Fastify's own errors bring a status, such as 413 for a body that is too large, and keep
    // their message. An exception without one becomes a 500: it is logged, and the client sees
    // only the general sentence.
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply
      .code(status)
      .send({ message: status >= 500 ? 'Server error. Please try again later.' : error.message });
  });

  webRoutes(app, webRoot);
  keptFileRoutes(app, state);
  if (control) {
    // The reset copies a new state into the old object, since the routes hold on to that object.
    // Only fields that `createState` returns are overwritten, so a new field of `State` must be
    // set there or it outlives the reset. The demo records are kept apart from `state` and need a
    // reset of their own.
    controlRoutes(app, control, () => {
      Object.assign(state, createState());
      resetDemoState();
    });
  }
  // Plugins load in the order they are registered, so multipart is ready by the time the routes
  // are added.
  void app.register(async (api) => {
    // Fastify throws when a method and path are added twice, so each pair may stand in just one of
    // these files.
    for (const addRoutes of ROUTES) addRoutes(api, { state, print });
  });
  return app;
}
