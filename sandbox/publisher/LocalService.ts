import { parseBoolean, parseSwitches } from '#core/agent/parseSwitches';
import type { PerformType } from '#define/PerformType';
import type { HttpClient } from '#extension/http/HttpClient';
import { toParams } from '#extension/http/HttpMgr';
import type { Store } from '#sandbox/core/Store';
import { redeemGiftCode } from '#sandbox/features/giftCodes';
import { toPlayerInfo } from '#sandbox/features/player/toPlayerInfo';
import { GameServer, type StartOptions } from '#sandbox/GameServer';
import type { LocalNetwork } from '#sandbox/LocalNetwork';
import { Community } from './community/Community';
import { PAY_PATH, PayDesk } from './PayDesk';
import { type HttpResponse, Publisher, type QueryParams } from './Publisher';
import type { PasswordHash } from './PublisherAccounts';

/** Project name, as in `public/agent.js`. */
const PROJECT = 'local';

export interface LocalServiceOptions extends StartOptions {
  store: Store;
  /** Key with which clients sign their requests. It is a build setting of the clients; see `.env`. */
  loginKey: string;
  /** Password that is built into the clients, and that the game server checks; see `.env`. */
  clientPasswd: string;
  /** Allows test commands, and accounts without passwords. */
  allowTests?: boolean;
  /**
   * Script that contains the launch settings and simulates a mini-game host. Players' pages load it as `agent.js`; see
   * `tools/miniGameHost.ts`.
   */
  miniGameHost?: string;
  /** Remote settings for all clients, each as "name:value". */
  switches?: readonly string[];
  clock?: () => number;
  log?: (line: string) => void;
}

/** Combines the publisher's web service with a game server, which accepts only accounts of this publisher. */
export class LocalService {
  readonly publisher: Publisher;
  readonly gameServer: GameServer;
  /** URL paths that this service answers. */
  readonly paths = ['/game_api', '/get_versionInfoApi', PAY_PATH];
  private readonly payDesk: PayDesk;
  private readonly community: Community | undefined;

  constructor({ loginKey, switches, miniGameHost, ...options }: LocalServiceOptions) {
    const signKey = loginKey + PROJECT;
    const isValidToken = (account: string, token: string) => this.publisher.accounts.isValidToken(account, token);
    const isUnsigned = parseBoolean(findSwitch('CloseSocketSign', switches));
    this.gameServer = new GameServer({ ...options, signKey: isUnsigned ? '' : signKey, isToken: isValidToken });
    const blockedCodes = blockedSystems(switches);
    this.payDesk = new PayDesk(this.gameServer.world, {
      isValidToken,
      blockedSystems: blockedCodes,
      allowTests: options.allowTests,
    });
    if (miniGameHost) this.community = new Community(this.gameServer.world, miniGameHost);
    this.paths.push(...(this.community?.paths ?? []));
    this.publisher = new Publisher({
      store: options.store,
      loginKey: signKey,
      switches,
      allowMissingPasswords: options.allowTests,
      findRole: (area, account) => this.findRole(area, account),
      actions: { ...this.payDesk.actions, get_code: (query) => this.exchangeCode(query) },
    });
  }

  /** Answers a web request to one of `paths`. `url` is the path with the query. */
  async serve(url: string, method?: string): Promise<HttpResponse> {
    const { searchParams } = new URL(url, 'http://local');
    // Ignores errors here, because `answer` hashes the password again and logs the error.
    const passwordHash = await this.publisher
      .hashPassword(toParams(Object.fromEntries(searchParams)))
      .catch(() => undefined);
    return this.answer(url, method, passwordHash);
  }

  /**
   * Answers a web request synchronously, for clients in the same process. If `passwordHash` is missing, hashing the
   * password blocks the process.
   */
  answer(url: string, method = 'GET', passwordHash?: PasswordHash): HttpResponse {
    const { pathname, searchParams } = new URL(url, 'http://local');
    const query = Object.fromEntries(searchParams);
    try {
      if (pathname === PAY_PATH) return this.payDesk.answer(query, method);
      if (this.community?.paths.includes(pathname)) return this.community.answer(pathname, query, method);
      return this.publisher.answer({ path: pathname, params: toParams(query) }, passwordHash);
    } catch (error) {
      this.gameServer.log(`${searchParams.get('action')} failed: ${error}`);
      return { status: 500, text: '' };
    }
  }

  /** Returns an HTTP client for the same process. Its requests go through `network`, like those to the game server. */
  createHttpClient(network: LocalNetwork): HttpClient {
    return (address, callback) =>
      network.enqueue(() => {
        const { pathname, search } = new URL(address);
        const { status, text } = this.answer(pathname + search);
        network.enqueue(() => (status === 200 ? callback(null, text) : callback(new Error(`answered ${status}`))));
      });
  }

  private exchangeCode({ player_id, code_id = '' }: QueryParams): object {
    const { world } = this.gameServer;
    const msg = world.transact(() => redeemGiftCode(world.findPlayer(Number(player_id)), code_id));
    return msg ? { success: 0, msg } : { success: 1, msg: '' };
  }

  private findRole(area: number, account: string) {
    const { world } = this.gameServer;
    const id = world.accounts.find(area, account);
    if (id === undefined) return undefined;
    const { name, fightCap, avatar } = toPlayerInfo(world.findPlayer(id)).info;
    return { name, power: fightCap, head: avatar };
  }
}

/** Returns the value of a remote setting, parsed in the same way as by clients. */
function findSwitch(switchName: keyof typeof PerformType, switches: readonly string[] = []): unknown {
  let switchValue: unknown;
  parseSwitches(JSON.stringify(switches), (name, value) => {
    if (name === switchName) switchValue = value;
  });
  return switchValue;
}

/** Returns the codes of the operating systems on which payments are blocked. */
function blockedSystems(switches?: readonly string[]): Set<string> {
  const blockedBySystem: object = Object(findSwitch('BlockRecharge', switches));
  return new Set(
    Object.entries(blockedBySystem).flatMap(([system, isBlocked]) => (parseBoolean(isBlocked) ? system : [])),
  );
}
