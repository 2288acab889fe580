import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHttp } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { readAnswer } from '#core/agent/readAnswer';
import { toParams } from '#extension/http/HttpMgr';

/** What the publisher says of an account's phone number; 200 is success. */
export interface BindingAnswer {
  code: number;
  msg: string;
  data: { bind?: boolean };
}

/** Without more than who asks, it tells whether the account has a phone number. */
export function askAboutPhone(done: (answer: Partial<BindingAnswer>) => void, more: Record<string, string> = {}): void {
  const { loginExtData, account } = AgentMgr.Ins;
  const { app_id = '', cch_id = '' } = loginExtData;
  const who = { action: 'mobile_api', app_id: String(app_id), cch_id: String(cch_id), openid: account };
  GameHttp.get(HostType.Center, toParams({ ...who, ...more }), (_, text) =>
    done(readAnswer<BindingAnswer>(text) ?? {}),
  );
}
