import { loadEnv } from 'vite';

/**
 * Vite mode of both release and development pages, so that pages and servers read their keys from the same .env files.
 */
export const VITE_MODE = 'production';

export function loadKeys() {
  const { VITE_LOGIN_KEY: loginKey, VITE_CLIENT_PASSWD: clientPasswd } = loadEnv(VITE_MODE, process.cwd());
  return { loginKey, clientPasswd };
}
