import { type HttpParams, toParams } from '#extension/http/HttpMgr';
import { AgentConfig } from './AgentConfig';
import { AgentMgr } from './AgentMgr';
import type { LoginSecret } from './Credentials';

/** Answer of the publisher's service to a registration or a login. */
export interface AccountAnswer {
  /** 0 for success, otherwise an error code. */
  success: number | string;
  msg: string;
  game_uin: string | number;
  token: string;
  session_key: string;
  /** Servers on which the player has a role. */
  svrListT: unknown;
}

export const isSuccess = ({ success }: Partial<AccountAnswer>): boolean => String(success) === '0';

/** Whether the account doesn't exist. */
export const isUnknownAccount = ({ success }: Partial<AccountAnswer>): boolean => String(success) === '2';

export function createAccountParams(
  action: string,
  username: string,
  { password = '', token }: LoginSecret = {},
): HttpParams {
  const { agent, loginChannelType } = AgentConfig.Ins;
  const { osCode, platform, subPlatform, cch_id, app_id, package_id } = AgentMgr.Ins;
  return toParams({
    action,
    username,
    password,
    os_code: osCode,
    platform,
    subPlatform,
    channelType: loginChannelType,
    ...(token && { token }),
    ...(cch_id && { cch_id, app_id, package_id }),
    ...(agent?.skipSdk && { skipSdk: agent.skipSdk }),
  });
}
