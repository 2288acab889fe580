/** Settings that are fixed at build time and known to the publisher's services. See `.env`. */
export const buildSettings: { readonly loginKey: string; readonly clientPasswd: string } = {
  /** Key of 32 hexadecimal digits. Together with the project's name, it signs requests. */
  loginKey: import.meta.env.VITE_LOGIN_KEY ?? '',
  /** Password that the login server expects from every client of this build. */
  clientPasswd: import.meta.env.VITE_CLIENT_PASSWD ?? '',
};
