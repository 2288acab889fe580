/** What the page or the native shell tells the client before it starts, as the global `agent`: see `public/agent.js`. */
export interface AgentParamType {
  /** Switches by the names of `PerformType`. */
  checkConfig?: Record<string, unknown>;
  /** The player signs in with the host platform's own login. */
  useThirdSystem?: boolean;
  clientType?: number;
  loginChannelType?: number;
  PtId?: string | number;
  project?: string;
  /** The address of the publisher's main service. */
  HttpSerever?: string;
  AgentCode?: string;
  /** Asks for the version under another code. */
  getAgentCode?: string;
  version?: string;
  JSVer?: string;
  resourceVer?: string;
  skipSdk?: number;
}

/** The publisher's answer to the question for the version. The page may have asked already: the global `remoAgent`. */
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

/** What a publisher hands in while the client runs. */
export interface AgentUpdate extends VersionData {
  agentCode: string;
  project?: string;
  PtId?: string | number;
  account: string;
  /** The account's, which the login has checked. */
  token?: string;
}

declare global {
  var agent: AgentParamType | undefined;
  var remoAgent: VersionInfo | string | undefined;
  /** Loads the rest of the client; the login waits for it when the page offers it. */
  var loadMain: ((done: () => void) => void) | undefined;
}
