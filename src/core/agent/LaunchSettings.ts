/** Launch settings that the page or the native app passes in the global `agent`. See `public/agent.js`. */
export interface AgentParamType {
  /** Switches by their names in `PerformType`. */
  checkConfig?: Record<string, unknown>;
  /** Whether the player signs in with the host platform's own login. */
  useThirdSystem?: boolean;
  clientType?: number;
  loginChannelType?: number;
  PtId?: string | number;
  project?: string;
  /** Address of the publisher's main service. */
  HttpSerever?: string;
  AgentCode?: string;
  /** Agent code for version requests, if it differs from `AgentCode`. */
  getAgentCode?: string;
  version?: string;
  JSVer?: string;
  resourceVer?: string;
  skipSdk?: number;
}

/**
 * The publisher's answer to a version request. If the page has already requested it, it is in the global `remoAgent`.
 */
export interface VersionInfo {
  data?: VersionData;
}

export interface VersionData {
  checkConfig?: string;
  JSVer?: string;
  configVer?: string;
  http_server?: string;
  http_server_shenhe?: string;
  res_host?: string;
}

/** Settings that a publisher passes while the client runs. */
export interface AgentSettingsUpdate extends VersionData {
  agentCode: string;
  project?: string;
  PtId?: string | number;
  account: string;
  /** Token with which the account signs in. */
  token?: string;
}

declare global {
  var agent: AgentParamType | undefined;
  var remoAgent: VersionInfo | string | undefined;
  /**
   * Loads the rest of the client and then calls `done`. The login waits for this call. Undefined if the page doesn't
   * provide the function.
   */
  var loadMain: ((done: () => void) => void) | undefined;
}
