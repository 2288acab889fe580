import { Dictionary } from '#extension/collection/Dictionary';
import type { HttpCallback } from '#extension/http/HttpClient';
import { HttpMgr, type HttpParams } from '#extension/http/HttpMgr';
import { signParams } from '#extension/http/signature';
import { AgentConfig } from './AgentConfig';
import { AgentMgr } from './AgentMgr';
import type { HostType } from './HostType';

export enum GameHttpMethodType {
  Get = 0,
  Post = 1,
}

/** Signed requests to the publisher's web services. */
export class GameHttp {
  /**
   * Sends a signed request. The first parameter must be the "action". `params` isn't changed, so the caller can send it
   * again.
   */
  static get(type: HostType, params: HttpParams, callback: HttpCallback): void {
    const signedParams: HttpParams = new Dictionary();
    for (const [name, value] of params) signedParams.add(name, value);
    signedParams.add('pt_id', AgentConfig.Ins.PtId);
    signedParams.add('sign', GameHttp.calSign(signedParams, GameHttpMethodType.Get));
    HttpMgr.Ins.get(AgentConfig.Ins.getHost(type), callback, signedParams);
  }

  static calSign(params: HttpParams, method: GameHttpMethodType): string {
    return signParams(params, method === GameHttpMethodType.Get ? 'GET' : 'POST', AgentMgr.Ins.loginKey);
  }
}
