import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHttp } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { parseJsonAnswer } from '#core/agent/parseJsonAnswer';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { toParams } from '#extension/http/HttpMgr';

/** What the publisher says of an account's phone number; 200 is success. */
export interface BindingAnswer {
  code: number;
  msg: string;
  data: { bind?: boolean };
}

/** Only 0 ends it: what is false counts as not set. */
export const isBindingOffered = (): boolean => SDKMgr.Ins.getPerformConfig(PerformType.BindPhone) !== 0;

/** Without more than who asks, it tells whether the account has a phone number. */
export function askAboutPhone(done: (answer: Partial<BindingAnswer>) => void, more: Record<string, string> = {}): void {
  const { loginExtData, account } = AgentMgr.Ins;
  const { app_id = '', cch_id = '' } = loginExtData;
  const who = { action: 'mobile_api', app_id: String(app_id), cch_id: String(cch_id), openid: account };
  GameHttp.get(HostType.Center, toParams({ ...who, ...more }), (_, text) =>
    done(parseJsonAnswer<BindingAnswer>(text) ?? {}),
  );
}
