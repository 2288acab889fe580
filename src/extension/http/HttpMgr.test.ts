/*
 * Checks how `HttpMgr` builds and resolves addresses, reports failed requests and validates names.
 * No request leaves the process, because `fetch` is stubbed where an address is requested. Stubs
 * and singletons are dropped after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Log } from '#engine/base/Log';
import { clearSingletons } from '../base/singleton';
import { HttpMgr, toParams } from './HttpMgr';

beforeEach(() => Log.setSink(() => {}));

afterEach(() => {
  Log.setSink(null);
  clearSingletons();
  vi.unstubAllGlobals();
});

test('parameters keep their order and never appear in errors', async () => {
  const addresses: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    addresses.push(address);
    // The message contains the full address, password included. The expected error keeps only the
    // address before the `?` and the error's type.
    throw new TypeError(`Failed to fetch ${address}`);
  });
  const params = toParams({ action: 'login', username: '安 & 1', password: 'secret' });
  const error = await new Promise((done) => HttpMgr.Ins.get('http://web/api', done, params));
  expect(addresses).toEqual(['http://web/api?action=login&username=%E5%AE%89%20%26%201&password=secret']);
  expect(String(error)).toBe('Error: http://web/api: TypeError');
  // The callback must run even though nothing is sent; otherwise this promise would never settle.
  await new Promise((done) => HttpMgr.Ins.get('', done, params));
  expect(addresses.length, 'sends nothing without an address').toBe(1);
});

test('names consist of letters, digits and Chinese characters', () => {
  const { Ins } = HttpMgr;
  // The empty name passes too, so callers that need a name have to check for that themselves.
  expect(['Ann1', '小狗', 'a b', 'a_b', ''].map((name) => Ins.checkStrLegal(name, true))).toEqual([
    true,
    true,
    false,
    false,
    true,
  ]);
  expect(Ins.checkStrLegal('a b', false)).toBe(true);
});

// A relative address replaces the last path segment of the main service: './login' turns
// /dogs/game_api into /dogs/login. In the last row the main service is itself relative to the
// page, so the result lies below /games/, without the page's own query.
test.each([
  // Each row contains the address of the main service, the address to resolve, and the expected result.
  ['https://play.example/dogs/game_api', './login', 'https://play.example/dogs/login'],
  ['https://play.example/dogs/game_api', 'ws://other.example/login', 'ws://other.example/login'],
  ['https://play.example/dogs/game_api', '', ''],
  ['game_api', './pay?order=1', 'https://page.example/games/pay?order=1'],
])(
  'relative to the main service %s, the address "%s" is resolved to "%s"',
  (mainHost, configuredAddress, resolvedAddress) => {
    vi.stubGlobal('location', new URL('https://page.example/games/?account=ann'));
    HttpMgr.Ins.getMainHost = () => mainHost;
    expect(HttpMgr.resolveAddress(configuredAddress)).toBe(resolvedAddress);
  },
);
