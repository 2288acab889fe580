/*
 * Tests the publisher's web service without a network, by passing signed requests straight to
 * `answer`. The helpers sign a query as a client would and unpack the reply. The tests cover
 * signatures and sign-in, a store that fails while saving, and sign-ups that compete for one name
 * while their passwords are hashed.
 */
import { expect, test, vi } from 'vitest';
import { toParams } from '#extension/http/HttpMgr';
import { signParams } from '#extension/http/signature';
import { MemoryStore } from '#sandbox/core/Store';
import { Publisher } from './Publisher';

const LOGIN_KEY = 'key';

/**
 * The signature is added last, because it covers all other parameters; the publisher removes it
 * before computing its own.
 */
function createSignedRequest(query: Record<string, string>, key = LOGIN_KEY) {
  const params = toParams(query);
  params.add('sign', signParams(params, 'GET', key));
  return { path: '/game_api', params };
}

/**
 * Returns the parsed answer, or only the status number if it isn't 200, so that tests can compare
 * it with 403 or 404.
 */
function ask(publisher: Publisher, query: Record<string, string>, key = LOGIN_KEY) {
  const { status, text } = publisher.answer(createSignedRequest(query, key));
  return status === 200 ? JSON.parse(text) : status;
}

test('answers only signed requests, and accepts accounts without passwords only in development', () => {
  const createPublisher = (allowBareNames: boolean) =>
    new Publisher({
      store: new MemoryStore(),
      loginKey: LOGIN_KEY,
      findRole: () => undefined,
      allowMissingPasswords: allowBareNames,
    });
  const publisher = createPublisher(false);
  expect(ask(publisher, { action: 'game_notice' })).toMatchObject({ status: 1 });
  expect(ask(publisher, { action: 'game_notice' }, 'another key')).toBe(403);
  // Ordinary objects inherit a property of this name, so a lookup in one would find a handler that
  // nobody registered.
  expect(ask(publisher, { action: 'constructor' })).toBe(404);

  for (const username of ['ann', '__proto__']) {
    const login = { action: 'login', username };
    expect(ask(publisher, { ...login, action: 'register', password: 'word' })).toMatchObject({ success: 0 });
    expect(ask(publisher, login)).toMatchObject({ success: 1 });
    const { token } = ask(publisher, { ...login, password: 'word' });
    for (let reload = 0; reload < 5; reload++)
      expect(ask(publisher, { ...login, token })).toMatchObject({ success: 0, token });
    expect(ask(publisher, { ...login, token: 'guessed' })).toMatchObject({ success: 1 });
    // The new publisher has an empty store, so this login also creates the account.
    expect(ask(createPublisher(true), login)).toMatchObject({ success: 0 });
  }
});

test('a name can still be registered after saving its account has failed', () => {
  const store = new MemoryStore();
  const publisher = new Publisher({ store, loginKey: LOGIN_KEY, findRole: () => undefined });
  vi.spyOn(store, 'save').mockImplementationOnce(() => {
    throw new Error('no space left');
  });
  const signUp = () => ask(publisher, { action: 'register', username: 'ann', password: 'word' });
  // The error reaches the caller, since `answer` doesn't catch it. The mock fails only once, so
  // the second try saves normally and must not find the name taken.
  expect(signUp).toThrow('no space left');
  expect(signUp()).toMatchObject({ success: 0 });
});

test('answers other requests while passwords are hashed, and registers a name only once', async () => {
  const publisher = new Publisher({ store: new MemoryStore(), loginKey: LOGIN_KEY, findRole: () => undefined });
  const requestResult = async (action: string, password: string): Promise<number> => {
    const request = createSignedRequest({ action, username: 'ann', password });
    return JSON.parse(publisher.answer(request, await publisher.hashPassword(request.params)).text).success;
  };
  const passwords = ['hers', 'his', 'theirs'];
  const events: string[] = [];
  // This callback needs a turn of the event loop. If hashing blocked the process, 'passwords'
  // would come first.
  setImmediate(() => events.push('somebody else'));
  const signUps = await Promise.all(passwords.map((password) => requestResult('register', password)));
  events.push('passwords');
  expect(events).toEqual(['somebody else', 'passwords']);
  // Which password wins depends on which hash is ready first, so only the sorted results are
  // certain.
  expect([...signUps].sort()).toEqual([0, 1, 1]);
  // Only the password that registered the name may sign in. If 'his' won, both lists are [1, 0,
  // 1], because a taken name and a wrong password both answer 1.
  expect(await Promise.all(passwords.map((password) => requestResult('login', password)))).toEqual(signUps);
});
