/*
 * Copies the launch settings from the global `agent`, then obtains the current version, switches
 * and hosts. A `remoAgent` object and an HTTP answer go through the same handler, which either
 * applies the data or tries again. Switches are applied before hosts, because one of them decides
 * which address is used. Success ends in an event or a native update, and repeated failure in a
 * login stage.
 */
import { CLIENT_TYPE } from '#define/Client';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { singleton } from '#extension/base/singleton';
import { BaseLog } from '#extension/event/BaseLog';
import { HttpMgr, toParams } from '#extension/http/HttpMgr';
import { ignoreOutdatedAnswers } from '#extension/http/ignoreOutdatedAnswers';
import { NativeCaller } from '#extension/native/NativeCaller';
import { SDKMgr } from '../sdk/SDKMgr';
import { AgentEventType } from './AgentEventType';
import { AgentMgr } from './AgentMgr';
import { GameHooks } from './GameHooks';
import { GameHttp } from './GameHttp';
import { HostType } from './HostType';
import { initDebug } from './initDebug';
import type { AgentParamType, AgentSettingsUpdate, VersionData, VersionInfo } from './LaunchSettings';
import { LoginStageType } from './LoginStageType';
import { parseJsonAnswer } from './parseJsonAnswer';
import { parseSwitches } from './parseSwitches';

/**
 * Retries come on top of the first request, so a load that keeps failing sends 1 + 3 = 4 requests.
 */
const MAX_RETRIES = 3;

/**
 * Settings that the client has before the player signs in: launch settings, feature switches and addresses of web
 * services.
 */
@RefClass
export class AgentConfig extends BaseLog {
  static get Ins(): AgentConfig {
    return singleton(AgentConfig);
  }

  readonly allHost = new Map<HostType, string>();
  AGENT_CODE = '';
  PtId = '';
  useThirdSystem = false;
  clientType = CLIENT_TYPE.H5;
  loginChannelType = 0;
  /** Values of the feature switches, by their names in `PerformType`. `SDKMgr` reads these values. */
  readonly checkConfig: Record<string, unknown> = Object.create(null);

  private _getAgentCode = '';
  /**
   * Comes from the launch settings alone and is sent as `code`. `_resourceVer`, in contrast, is
   * replaced by the version that the server answers.
   */
  private _jsVer = '';
  private _resourceVer = '';
  private _configVer = '';
  private _packageVer = '';
  private _agent: AgentParamType | undefined;
  private _loadAgentSucc = false;
  private _loadAgentCfgTryTimes = MAX_RETRIES;
  /**
   * All version requests must share this one wrapper, since a new request makes the callbacks of
   * earlier ones outdated.
   */
  private readonly ignoreOutdatedVersionAnswers = ignoreOutdatedAnswers();

  constructor() {
    super();
    // The host is looked up at each call, so a later change of the `Center` address takes effect
    // here too.
    HttpMgr.Ins.getMainHost = () => this.getHost(HostType.Center);
    // Makes the launch settings available before `init`, which reads them again.
    this._initLocalAgent();
  }

  get agent(): AgentParamType | undefined {
    return this._agent;
  }

  /** Agent code for version requests. */
  get getAgentCode(): string {
    return this._getAgentCode || this.AGENT_CODE;
  }

  get jsVer(): string {
    return this._jsVer;
  }

  get resourceVer(): string {
    return this._resourceVer;
  }

  /** Version of the remote tables; empty while the built-in ones are used. */
  get configVer(): string {
    return this._configVer;
  }

  get packageVer(): string {
    return this._packageVer;
  }

  /** Whether the version has been loaded, which is necessary before players can sign in. */
  get loadAgentSucc(): boolean {
    return this._loadAgentSucc;
  }

  getHost(type: HostType): string {
    return this.allHost.get(type) ?? '';
  }

  /**
   * Requests the version. Ends with the event `AgentConfigAllLoadDone` of `AgentMgr`, or with the login stage
   * `LoadAgentConfigFaild`.
   */
  init(): void {
    this._loadAgentSucc = false;
    if (!globalThis.agent) {
      this.log('没有外部agent');
      return;
    }
    this._initLocalAgent();
    this.log('请求版本号', this.getHost(HostType.Center), this.AGENT_CODE, this._packageVer);
    this._loadAgentCfgTryTimes = MAX_RETRIES;
    // This path is synchronous, so listeners must be registered before `init`. If the object
    // contains no version, the retries go over HTTP.
    if (globalThis.remoAgent) this.onLoadCheckConfigRemoDone(null, globalThis.remoAgent);
    else this.loadCheckConfig();
  }

  /**
   * Starts a new series with the full number of retries. A retry must call `loadCheckConfigRemo`
   * instead, or the counter would never reach 0.
   */
  loadCheckConfig(): void {
    this._loadAgentCfgTryTimes = MAX_RETRIES;
    this.loadCheckConfigRemo();
  }

  loadCheckConfigRemo(): void {
    const address = this.getHost(HostType.Center).replace('game_api', 'get_versionInfoApi');
    const done = this.ignoreOutdatedVersionAnswers((error: Error | null, text?: string) =>
      this.onLoadCheckConfigRemoDone(error, text),
    );
    HttpMgr.Ins.get(address, done, toParams(this.versionParams));
  }

  onLoadCheckConfigRemoDone(error: Error | null, answer?: string | VersionInfo): void {
    SDKMgr.Ins.clearCache();
    const data = error ? undefined : readVersion(answer);
    if (data) this.applyVersion(data);
    else this.retryOrFail(error ?? answer);
  }

  /**
   * Needs the switches to be applied already, because `isShenhe` chooses between the two
   * addresses. The chosen one serves five host types; `Center` keeps its value.
   */
  initHost(data: VersionData): void {
    const isReviewed = SDKMgr.Ins.isSwitchOn(PerformType.isShenhe);
    const address = HttpMgr.resolveAddress((isReviewed ? data.http_server_shenhe : data.http_server) ?? '');
    const { GetServer, Login, Recharge, Register, ExchangeCode, Resource } = HostType;
    for (const type of [GetServer, Login, Recharge, Register, ExchangeCode]) this.allHost.set(type, address);
    this.allHost.set(Resource, HttpMgr.resolveAddress(data.res_host ?? ''));
  }

  /** Applies settings that a publisher passes at run time, and signs in the account that they contain. */
  updateAgent(settings: AgentSettingsUpdate): void {
    if (settings.http_server) {
      this.initHost(settings);
      // `Center` takes `http_server` even when `isShenhe` made `initHost` choose the other
      // address.
      this.allHost.set(HostType.Center, HttpMgr.resolveAddress(settings.http_server));
    }
    this.AGENT_CODE = settings.agentCode;
    AgentMgr.Ins.platform = settings.agentCode;
    if (settings.project) AgentMgr.Ins.project = settings.project;
    if (settings.PtId) this.PtId = String(settings.PtId);
    // `_agent` is the global `agent` object itself, so this change is visible to other readers of
    // it.
    if (this._agent) this._agent.skipSdk = 1;
    if (!SDKMgr.Ins.isSwitchOn(PerformType.LogOpen)) Log.setSink(() => {});
    // Comes last, because the login request goes out at once and uses the hosts and the project
    // set above.
    AgentMgr.Ins.login(settings.account, { token: settings.token });
  }

  /** Checks whether the client has become outdated while it was in the background. */
  checkJsVer(): void {
    const params = toParams({ action: 'get_versionInfoApi', ...this.versionParams });
    // Changes neither the stored settings nor the retry counter. With version 4 loaded, an answer
    // of 5 calls `onVersionUpdate`; a failed request or an empty version does nothing.
    GameHttp.get(HostType.Center, params, (_, text) => {
      const version = readVersion(text)?.JSVer;
      if (version && version !== this._resourceVer) SDKMgr.Ins.onVersionUpdate();
    });
  }

  private get versionParams() {
    return { platform: this.getAgentCode, code: this._jsVer || '0', pt_id: this.PtId || '0' };
  }

  private _initLocalAgent(): void {
    const settings = globalThis.agent;
    if (!settings) return;
    this._agent = settings;
    // Merges into the existing object, so switches that the page doesn't name keep their values.
    // Server values come later and override these.
    Object.assign(this.checkConfig, settings.checkConfig);
    this.useThirdSystem = settings.useThirdSystem ?? false;
    this.clientType = settings.clientType ?? CLIENT_TYPE.H5;
    this.loginChannelType = settings.loginChannelType ?? 0;
    // An empty or zero `PtId` also becomes `1`.
    this.PtId = String(settings.PtId || '1');
    AgentMgr.Ins.project = settings.project ?? '';
    this.allHost.set(HostType.Center, settings.HttpSerever ?? '');
    this.AGENT_CODE = settings.AgentCode ?? '';
    this._getAgentCode = settings.getAgentCode ?? '';
    this._packageVer = settings.version ?? '';
    // Versions are overwritten only if the page names them, so a repeated `init` doesn't empty a
    // known one.
    if (settings.JSVer) this._jsVer = settings.JSVer;
    if (settings.resourceVer) this._resourceVer = settings.resourceVer;
  }

  private applyVersion(data: VersionData): void {
    this.log('agentremo', data);
    try {
      // Each switch is stored as soon as it is parsed. If a later one throws, the earlier ones
      // stay, and the versions and hosts below are still applied.
      parseSwitches(data.checkConfig ?? '{}', (name, value) => {
        this.checkConfig[name] = value;
      });
    } catch (error) {
      this.log('checkConfig解析失败', error);
    }
    if (data.JSVer) this._resourceVer = data.JSVer;
    if (data.configVer) this._configVer = data.configVer;
    this.initHost(data);
    this._loadAgentSucc = true;
    initDebug();

    // All three conditions must hold for an update: a native app, a version in the answer and a
    // hook that returns true. Otherwise the ready event is sent.
    const isUpdating = NativeCaller.isPresent && data.JSVer && GameHooks.Ins.startHotUpdate(data.JSVer);
    // The client restarts after an update. Players can't sign in until then.
    if (isUpdating) this._loadAgentSucc = false;
    else AgentMgr.Ins.dispatchEvent(AgentEventType.AgentConfigAllLoadDone, data);
  }

  private retryOrFail(answer: unknown): void {
    this.log('获取agentConfig失败', answer);
    // The counter goes 3, 2, 1, 0 over the first three failures, and the fourth sets the login
    // stage.
    if (this._loadAgentCfgTryTimes > 0) {
      this._loadAgentCfgTryTimes--;
      this.log('再次请求 agentConfig');
      this.loadCheckConfigRemo();
    } else {
      GameHooks.Ins.setLoginStage(LoginStageType.LoadAgentConfigFaild);
    }
  }
}

/** Returns undefined if the answer contains no version. */
function readVersion(answer: string | VersionInfo | undefined): VersionData | undefined {
  // Text is parsed first, while an object is used directly. Missing data, an empty string and an
  // empty array all count as no version, which leads `onLoadCheckConfigRemoDone` to a retry.
  const { data } = (typeof answer === 'string' ? parseJsonAnswer<VersionInfo>(answer) : answer) ?? {};
  return data && typeof data === 'object' && !(Array.isArray(data) && data.length === 0) ? data : undefined;
}
