/** The browser's lasting store of files: one record per file, named by its whole address. */
const STORE = 'files';
/**
 * The one connection that all calls share. It is null before the first use, after a failed opening
 * and after the browser closed it; the next call then opens a new one.
 */
let opened: Promise<IDBDatabase> | null = null;

const result = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('tarvelo', 1);
  // Runs before the request succeeds. The store has no key path, so each `put` must bring the
  // address as a separate key.
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  const database = await result(request);
  // The browser may shut it at any time, for example to make room.
  database.onclose = () => {
    opened = null;
  };
  return database;
}

function database(): Promise<IDBDatabase> {
  // Calls that arrive during the opening wait for the same promise. A failure is forgotten for
  // later calls but still reaches those waiting.
  opened ??= open().catch((error) => {
    opened = null;
    throw error;
  });
  return opened;
}

/**
 * `work` may await only requests of this store: a transaction commits by itself once none is
 * pending, and a request after that throws.
 */
async function inStore<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => Promise<T>): Promise<T> {
  const transaction = (await database()).transaction(STORE, mode);
  const written = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  // A change counts once the whole transaction is on disk.
  const [value] = await Promise.all([work(transaction.objectStore(STORE)), written]);
  return value;
}

export const findFile = (uri: string): Promise<Blob | undefined> =>
  inStore('readonly', (store) => result<Blob | undefined>(store.get(uri)));

export const putFile = (uri: string, content: Blob): Promise<unknown> =>
  inStore('readwrite', (store) => result(store.put(content, uri)));

/** Everything whose address begins with this text. */
const under = (start: string) => IDBKeyRange.bound(start, `${start}\uffff`);

export const addressesUnder = async (folder: string): Promise<string[]> =>
  (await inStore('readonly', (store) => result(store.getAllKeys(under(folder))))).map(String);

export const removeFile = (uri: string): Promise<unknown> => inStore('readwrite', (store) => result(store.delete(uri)));

export const removeUnder = (folder: string): Promise<unknown> =>
  inStore('readwrite', (store) => result(store.delete(under(folder))));

/**
 * Reading, writing and deleting share one transaction, so a failure leaves the old record in
 * place. The addresses must differ, because the delete comes after the put and would remove the
 * record just written.
 */
export const renameFile = (from: string, to: string): Promise<boolean> =>
  inStore('readwrite', async (store) => {
    const content = await result<Blob | undefined>(store.get(from));
    if (!content) return false;
    await Promise.all([result(store.put(content, to)), result(store.delete(from))]);
    return true;
  });
