/** Keeps the server running after an uncaught exception, or when its output is closed. */
export function surviveErrors(): void {
  for (const output of [process.stdout, process.stderr]) output.on('error', () => {});
  process.on('uncaughtException', (error) => console.error(error));
}
