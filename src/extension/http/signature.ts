import { md5Hex } from '../base/md5Hex';
import type { HttpParams } from './HttpMgr';

/**
 * Returns the signature of a web request. It proves that the request comes from the client. The parameter values are
 * signed before they are URL-encoded.
 */
export function signParams(params: HttpParams, method: 'GET' | 'POST', loginKey: string): string {
  const pairs = [...params].map(([name, value]) => `${name}=${value}`);
  return md5Hex(`${pairs.join('&')}&${method}&${loginKey}`);
}
