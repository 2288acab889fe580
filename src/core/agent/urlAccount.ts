const PARAM_NAMES = ['account', 'token'];

/**
 * Returns the account and the token from the page's address, if a platform has added them. In development the address
 * needs no token.
 */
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
