import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { HttpParams } from './HttpMgr';

/** By this the web API knows a request of the client's own. The values count as they are, not as the address shows them. */
export function signParams(params: HttpParams, method: 'GET' | 'POST', loginKey: string): string {
  const pairs = [...params].map(([name, value]) => `${name}=${value}`);
  return bytesToHex(md5(utf8ToBytes(`${pairs.join('&')}&${method}&${loginKey}`)));
}
