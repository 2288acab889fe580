const NAMES = ['account', 'token'];

/** Platforms open the page with an account and a token for it. A name alone will do in development. */
export function readAddressAccount(): { account: string; token?: string } | undefined {
  const [account, token] = NAMES.map((name) => new URLSearchParams(globalThis.location?.search).get(name) ?? undefined);
  return account && (token || import.meta.env.DEV) ? { account, token } : undefined;
}

/** The player wants another account: no later start of the page may lead back to that one. */
export function forgetAddressAccount(): void {
  if (!globalThis.history || !readAddressAccount()) return;
  const address = new URL(location.href);
  for (const name of NAMES) address.searchParams.delete(name);
  history.replaceState(history.state, '', address);
}
