import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Returns the MD5 digest as 32 lowercase hexadecimal digits. */
export const md5Hex = (data: string | Uint8Array): string =>
  bytesToHex(md5(typeof data === 'string' ? utf8ToBytes(data) : data));
