import { buildContent } from '../content/build';

/** Builds the content before the tests, so that a single test also sees changed rows, pictures and layouts. */
export default async function setup(): Promise<void> {
  try {
    await buildContent();
  } catch (error) {
    // Prints the error instead of throwing it. Otherwise Vitest would fail while reading its stack, and report only
    // that there are no tests.
    console.error(`${error}\nFor a stack trace, run "npm run content".`);
    process.exit(1);
  }
}
