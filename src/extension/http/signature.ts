import { md5Hex } from '../base/md5Hex';
import type { HttpParams } from './HttpMgr';

/**
 * Returns the signature that shows the web API that a request comes from the client. It is calculated from the values
 * before URL encoding.
 */
export function signParams(params: HttpParams, method: 'GET' | 'POST', loginKey: string): string {
  const pairs = [...params].map(([name, value]) => `${name}=${value}`);
  return md5Hex(`${pairs.join('&')}&${method}&${loginKey}`);
}
