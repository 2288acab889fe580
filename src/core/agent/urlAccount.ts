const PARAM_NAMES = ['account', 'token'];

/** Returns the account and the token with which a platform opened the page. In development the account is enough. */
export function readUrlAccount(): { account: string; token?: string } | undefined {
  const [account, token] = PARAM_NAMES.map(
    (name) => new URLSearchParams(globalThis.location?.search).get(name) ?? undefined,
  );
  return account && (token || import.meta.env.DEV) ? { account, token } : undefined;
}

/** Removes the account from the page's address, so that later starts don't sign in with it again. */
export function removeUrlAccount(): void {
  if (!globalThis.history || !readUrlAccount()) return;
  const address = new URL(location.href);
  for (const name of PARAM_NAMES) address.searchParams.delete(name);
  history.replaceState(history.state, '', address);
}
