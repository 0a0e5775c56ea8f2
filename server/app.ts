import multipart from '@fastify/multipart';
import Fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { resetDemoState } from '@/demo/state';
import type { TestControl } from './control';
import { allowOtherPorts } from './cors';
import { readForm } from './form';
import { Refusal } from './refusal';
import { answerRepeats } from './repeats';
import { accidentRoutes } from './routes/accidents';
import { accountRoutes } from './routes/account';
import { agreementRoutes } from './routes/agreement';
import { badgeRoutes } from './routes/badges';
import { bookRoutes } from './routes/books';
import { cabRoutes } from './routes/cab';
import { costRoutes } from './routes/costs';
import { documentRoutes } from './routes/documents';
import { emergencyContactRoutes } from './routes/emergencyContacts';
import { equipmentRoutes } from './routes/equipment';
import { expenseRoutes } from './routes/expenses';
import { googleRoutes } from './routes/google';
import { inspectionRoutes } from './routes/inspections';
import { loadRoutes } from './routes/loads';
import { meRoutes } from './routes/me';
import { notificationRoutes } from './routes/notifications';
import { personalSettingRoutes } from './routes/personalSettings';
import { rateConRoutes } from './routes/ratecon';
import { roadsideRoutes } from './routes/roadside';
import { sampleRoutes } from './routes/samples';
import { signInRoutes } from './routes/signIn';
import { testRoutes } from './routes/test';
import { trainingRoutes } from './routes/training';
import { walletRoutes } from './routes/wallet';
import { webRoutes } from './routes/web';
import { createState } from './state';

export type ServerOptions = {
  /** Folder of the web build; without it only the API is served. */
  webRoot?: string | undefined;
  /** Given by tests: records what comes in and makes requests fail. */
  control?: TestControl | undefined;
  /** Where the sample e-mails go. */
  print?: (line: string) => void;
};

const LARGEST_FILE = 64 * 1024 * 1024;

const isRecorded = (url: string) => /^\/(api|auth|avatars|files)\//.test(url);

/** One file for each subject; what none of them answers comes from the sample records. */
const ROUTES = [
  signInRoutes,
  googleRoutes,
  accountRoutes,
  meRoutes,
  badgeRoutes,
  personalSettingRoutes,
  agreementRoutes,
  notificationRoutes,
  loadRoutes,
  documentRoutes,
  rateConRoutes,
  expenseRoutes,
  inspectionRoutes,
  accidentRoutes,
  roadsideRoutes,
  bookRoutes,
  equipmentRoutes,
  costRoutes,
  trainingRoutes,
  walletRoutes,
  cabRoutes,
  emergencyContactRoutes,
  sampleRoutes,
];

/** The sample back end. It keeps everything in memory and never opens a connection of its own. */
export function createServer({ webRoot, control, print = () => {} }: ServerOptions = {}): FastifyInstance {
  const app = Fastify({ bodyLimit: LARGEST_FILE, forceCloseConnections: true });
  const state = createState();

  void app.register(multipart, { limits: { fileSize: LARGEST_FILE, files: 100, fields: 500 } });
  app.decorateRequest('form');
  allowOtherPorts(app);

  app.addHook('preValidation', async (request, reply) => {
    request.form = await readForm(request);
    if (!control || !isRecorded(request.url)) return;
    control.record(request);
    if (await control.meet(request, reply)) return reply;
  });
  answerRepeats(app, state);
  app.addHook('onSend', async (request, reply) => {
    if (control?.losesAnswer(request)) control.cut(reply);
  });

  app.setErrorHandler<FastifyError | Refusal>((error, _, reply) => {
    if (error instanceof Refusal) {
      return reply
        .code(error.status)
        .headers(error.headers)
        .send({ message: error.message, ...error.details });
    }
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply
      .code(status)
      .send({ message: status >= 500 ? 'Server error. Please try again later.' : error.message });
  });

  webRoutes(app, webRoot);
  if (control) {
    testRoutes(app, control, () => {
      Object.assign(state, createState());
      resetDemoState();
    });
  }
  void app.register(async (api) => {
    for (const addRoutes of ROUTES) addRoutes(api, { state, print });
  });
  return app;
}
