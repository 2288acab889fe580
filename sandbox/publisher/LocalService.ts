import { readSwitches, readYesNo } from '#core/agent/switchText';
import type { PerformType } from '#define/PerformType';
import type { HttpClient } from '#extension/http/HttpClient';
import { toParams } from '#extension/http/HttpMgr';
import type { Store } from '#sandbox/core/Store';
import { redeem } from '#sandbox/features/giftCodes';
import { playerInfo } from '#sandbox/features/player/playerInfo';
import { GameServer, type HeadStart } from '#sandbox/GameServer';
import type { LocalNetwork } from '#sandbox/LocalNetwork';
import { Community } from './community/Community';
import { PAY_PATH, PayDesk } from './PayDesk';
import { type Asked, Publisher, type WebAnswer } from './Publisher';
import type { Seal } from './PublisherAccounts';

/** As `public/agent.js` names it. */
const PROJECT = 'local';

export interface LocalServiceOptions extends HeadStart {
  store: Store;
  /** The build settings of the clients: see `.env`. */
  loginKey: string;
  clientPasswd: string;
  /** Test commands, and accounts without passwords. */
  allowTests?: boolean;
  /** Launch settings that give each page a mini-game host with a community: see `tools/miniGameHost.ts`. */
  miniGameHost?: string;
  /** Switches for all clients, as "name:value". */
  switches?: readonly string[];
  clock?: () => number;
  log?: (line: string) => void;
}

/** The publisher's service and the game server, which takes nobody in whom the publisher doesn't know. */
export class LocalService {
  readonly publisher: Publisher;
  readonly gameServer: GameServer;
  /** Where it answers web requests. */
  readonly paths = ['/game_api', '/get_versionInfoApi', PAY_PATH];
  private readonly payDesk: PayDesk;
  private readonly community: Community | undefined;

  constructor({ loginKey, switches, miniGameHost, ...options }: LocalServiceOptions) {
    const signKey = loginKey + PROJECT;
    const isToken = (account: string, token: string) => this.publisher.accounts.isToken(account, token);
    const isUnsigned = readYesNo(findSwitch('CloseSocketSign', switches));
    this.gameServer = new GameServer({ ...options, signKey: isUnsigned ? '' : signKey, isToken });
    const closedTo = blockedSystems(switches);
    this.payDesk = new PayDesk(this.gameServer.world, { isToken, closedTo, allowTests: options.allowTests });
    if (miniGameHost) this.community = new Community(this.gameServer.world, miniGameHost);
    this.paths.push(...(this.community?.paths ?? []));
    this.publisher = new Publisher({
      store: options.store,
      loginKey: signKey,
      switches,
      allowBareNames: options.allowTests,
      findRole: (area, account) => this.findRole(area, account),
      actions: { ...this.payDesk.actions, get_code: (asked) => this.exchangeCode(asked) },
    });
  }

  /** What `paths` lead to: the path and the query, as they stand in the first line of a web request. */
  async serve(url: string, method?: string): Promise<WebAnswer> {
    const { searchParams } = new URL(url, 'http://local');
    // What fails here fails in `answer`, too, and that tells of it.
    const seal = await this.publisher.seal(toParams(Object.fromEntries(searchParams))).catch(() => undefined);
    return this.answer(url, method, seal);
  }

  /** The same at once, for clients of the same process: everybody waits while it hashes a password. */
  answer(url: string, method = 'GET', seal?: Seal): WebAnswer {
    const { pathname, searchParams } = new URL(url, 'http://local');
    const asked = Object.fromEntries(searchParams);
    try {
      if (pathname === PAY_PATH) return this.payDesk.answer(asked, method);
      if (this.community?.paths.includes(pathname)) return this.community.answer(pathname, asked, method);
      return this.publisher.answer({ path: pathname, params: toParams(asked) }, seal);
    } catch (error) {
      this.gameServer.log(`${searchParams.get('action')} failed: ${error}`);
      return { status: 500, text: '' };
    }
  }

  /** Lets clients of the same process ask for web answers over the network on which they reach the game server. */
  clientOn(network: LocalNetwork): HttpClient {
    return (address, callback) =>
      network.later(() => {
        const { pathname, search } = new URL(address);
        const { status, text } = this.answer(pathname + search);
        network.later(() => (status === 200 ? callback(null, text) : callback(new Error(`answered ${status}`))));
      });
  }

  private exchangeCode({ player_id, code_id = '' }: Asked): object {
    const { world } = this.gameServer;
    const msg = world.transact(() => redeem(world.findPlayer(Number(player_id)), code_id));
    return msg ? { success: 0, msg } : { success: 1, msg: '' };
  }

  private findRole(area: number, account: string) {
    const { world } = this.gameServer;
    const id = world.accounts.find(area, account);
    if (id === undefined) return undefined;
    const { name, fightCap, avatar } = playerInfo(world.findPlayer(id)).info;
    return { name, power: fightCap, head: avatar };
  }
}

/** What clients find for a switch. */
function findSwitch(wanted: keyof typeof PerformType, switches: readonly string[] = []): unknown {
  let found: unknown;
  readSwitches(JSON.stringify(switches), (name, value) => {
    if (name === wanted) found = value;
  });
  return found;
}

/** The systems on which nobody may pay, by their codes. */
function blockedSystems(switches?: readonly string[]): Set<string> {
  const flags: object = Object(findSwitch('BlockRecharge', switches));
  return new Set(Object.entries(flags).flatMap(([system, isBlocked]) => (readYesNo(isBlocked) ? system : [])));
}
