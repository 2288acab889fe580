import { loadEnv } from 'vite';

/** Pages and servers take their keys from the same files, whether a page is packed or comes from its sources. */
export const MODE = 'production';

export function loadKeys() {
  const { VITE_LOGIN_KEY: loginKey, VITE_CLIENT_PASSWD: clientPasswd } = loadEnv(MODE, process.cwd());
  return { loginKey, clientPasswd };
}
