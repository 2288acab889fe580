/** Whatever one request has brought about, the others play on; also when nobody reads of it any more. */
export function playOn(): void {
  for (const output of [process.stdout, process.stderr]) output.on('error', () => {});
  process.on('uncaughtException', (error) => console.error(error));
}
