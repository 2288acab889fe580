/** Fixed when the client is built, and known to the publisher's services: see `.env`. */
export const buildSettings: { readonly loginKey: string; readonly clientPasswd: string } = {
  /** 32 hexadecimal digits; with the project's name behind them they sign requests. */
  loginKey: import.meta.env.VITE_LOGIN_KEY ?? '',
  /** What the login server expects from every client of the build. */
  clientPasswd: import.meta.env.VITE_CLIENT_PASSWD ?? '',
};
