import { md5Hex } from '../base/md5Hex';
import type { HttpParams } from './HttpMgr';

/**
 * Returns the signature that shows the web API that a request comes from the client. The values aren't URL-encoded for
 * it.
 */
export function signParams(params: HttpParams, method: 'GET' | 'POST', loginKey: string): string {
  const pairs = [...params].map(([name, value]) => `${name}=${value}`);
  return md5Hex(`${pairs.join('&')}&${method}&${loginKey}`);
}
