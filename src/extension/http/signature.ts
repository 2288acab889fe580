import { md5Hex } from '../base/md5Hex';
import type { HttpParams } from './HttpMgr';

/** By this the web API knows a request of the client's own. The values count as they are, not as the address shows them. */
export function signParams(params: HttpParams, method: 'GET' | 'POST', loginKey: string): string {
  const pairs = [...params].map(([name, value]) => `${name}=${value}`);
  return md5Hex(`${pairs.join('&')}&${method}&${loginKey}`);
}
