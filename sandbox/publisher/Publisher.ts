import { randomUUID } from 'node:crypto';
import type { ServerRecord } from '#core/agent/servers';
import { type HttpParams, toParams } from '#extension/http/HttpMgr';
import { signParams } from '#extension/http/signature';
import type { Store } from '#sandbox/core/Store';
import { createUnmatchableHash, type PasswordHash, PublisherAccounts } from './PublisherAccounts';
import { listServers } from './servers';

export interface PublisherOptions {
  store: Store;
  /** Key with which clients sign their requests. */
  loginKey: string;
  /** Returns the player that an account has on a game server. */
  findRole: (area: number, account: string) => ServerRecord['playerList'];
  /** Remote settings for all clients, each as "name:value". */
  switches?: readonly string[];
  /** Allows signing in with an account name and no password. For development only. */
  allowMissingPasswords?: boolean;
  /** Handlers for additional actions, by the name of the action. */
  actions?: Readonly<Record<string, ActionHandler>>;
}

export interface WebRequest {
  path: string;
  params: HttpParams;
}

export interface HttpResponse {
  status: number;
  text: string;
  /** Content type; JSON by default. */
  type?: string;
}

export type QueryParams = Readonly<Record<string, string | undefined>>;
/**
 * Handles one action of the web service. `passwordHash` is the hash of the password in `query`, if it has already been
 * computed.
 */
export type ActionHandler = (query: QueryParams, passwordHash?: PasswordHash) => object;

const NOTICE = [
  '欢迎来到荆棘谷！',
  '',
  '狗狗们已经整装待发：挑选一个区服，带领它们踏上旅程吧。',
  '离线期间队伍会继续探险，别忘了回来领取奖励。',
  '荆棘谷3服正在维护，请先到其他区服冒险。',
].join('\n');

const NAME_TAKEN = { success: 1, msg: '账号已被注册' };
const LOGIN_REFUSED = { success: 1, msg: '账号或密码错误' };
const UNKNOWN_ACCOUNT = { success: 2, msg: '账号不存在' };

/** Default remote settings for clients. `SWITCHES` can override them, because the last value of a setting counts. */
const DEFAULT_SWITCHES = [
  'CloseWorldChat:0',
  'KefuInfoSwitch:1',
  'KefuInfo0:客服QQ,100200300',
  'KefuInfo1:客服邮箱,help@thornvale.example',
  'VipWx:thornvale_vip',
];

/**
 * A small version of the publisher's web services: accounts, server list, notices and switches. All addresses in its
 * answers are relative, so they work behind any proxy.
 */
export class Publisher {
  readonly accounts: PublisherAccounts;

  constructor(private readonly options: PublisherOptions) {
    this.accounts = new PublisherAccounts(options.store);
    for (const [name, action] of Object.entries(options.actions ?? {})) this.actions.set(name, action);
  }

  /**
   * Hashes the password of a request in the background. Call this before `answer`, so that other requests don't have to
   * wait.
   */
  async hashPassword(params: HttpParams): Promise<PasswordHash | undefined> {
    const { username = '', password }: QueryParams = Object.fromEntries(params);
    return password && this.isSigned(params) ? this.accounts.hashPassword(username, password) : undefined;
  }

  answer({ path, params }: WebRequest, passwordHash?: PasswordHash): HttpResponse {
    const query: QueryParams = Object.fromEntries(params);
    const action = path === '/get_versionInfoApi' ? 'get_versionInfoApi' : (query.action ?? '');
    if (path !== '/get_versionInfoApi' && !this.isSigned(params)) return { status: 403, text: '' };
    const answer = this.actions.get(action)?.(query, passwordHash);
    return answer ? { status: 200, text: JSON.stringify(answer) } : { status: 404, text: '' };
  }

  private readonly actions = new Map<string, ActionHandler>([
    ['get_versionInfoApi', () => this.getVersionInfo()],
    ['register', (query, passwordHash) => this.register(query, passwordHash)],
    ['login', (query, passwordHash) => this.login(query, passwordHash)],
    ['get_AllServerList', ({ username }) => this.getServerRecords(username)],
    ['game_notice', () => ({ status: 1, notice: NOTICE })],
    // The local service sends no text messages, so players can't bind a phone number.
    [
      'mobile_api',
      ({ type }) => (type ? { code: 501, msg: '本地服务不发送短信' } : { code: 200, data: { bind: false } }),
    ],
    ['home_report', () => ({ status: 1 })],
    ['error_report', () => ({ status: 1 })],
  ]);

  private isSigned(params: HttpParams): boolean {
    const { sign, ...signedParams } = Object.fromEntries(params);
    return sign === signParams(toParams(signedParams), 'GET', this.options.loginKey);
  }

  private getVersionInfo(): object {
    const { switches = [] } = this.options;
    return {
      data: {
        JSVer: '',
        configVer: '',
        checkConfig: JSON.stringify([...DEFAULT_SWITCHES, ...switches]),
        http_server: 'game_api',
        http_server_shenhe: 'game_api',
        res_host: '.',
      },
    };
  }

  private hashPasswordSync({ username = '', password }: QueryParams): PasswordHash | undefined {
    return password ? this.accounts.hashPasswordSync(username, password) : undefined;
  }

  private register(query: QueryParams, passwordHash = this.hashPasswordSync(query)): object {
    const { username = '' } = query;
    return passwordHash && this.accounts.add(username, passwordHash) ? { success: 0, game_uin: username } : NAME_TAKEN;
  }

  private login(query: QueryParams, passwordHash = this.hashPasswordSync(query)): object {
    const { username = '', token } = query;
    const hasNoPassword = this.options.allowMissingPasswords && !passwordHash && !token;
    if (hasNoPassword) this.accounts.add(username, createUnmatchableHash());
    if (!this.accounts.has(username)) return UNKNOWN_ACCOUNT;
    const isOwner = token
      ? this.accounts.isValidToken(username, token)
      : passwordHash && this.accounts.isCorrectPassword(username, passwordHash);
    if (!hasNoPassword && !isOwner) return LOGIN_REFUSED;
    return {
      success: 0,
      game_uin: username,
      token: token ? this.accounts.renewToken(username, token) : this.accounts.createToken(username),
      session_key: randomUUID(),
      svrListT: this.getOwnServers(username),
    };
  }

  private getServerRecords(account = ''): ServerRecord[] {
    return listServers((area) => this.options.findRole(area, account));
  }

  private getOwnServers(account: string): ServerRecord[] {
    return this.getServerRecords(account).filter(({ playerList }) => playerList);
  }
}
