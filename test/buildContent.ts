import { buildContent } from '../content/build';

/** Builds the content before the tests, so that a single test also sees changed rows, pictures and layouts. */
export default async function setup(): Promise<void> {
  try {
    await buildContent();
  } catch (error) {
    // Vitest can't handle the stack of such an error, and would report that there are no tests.
    console.error(`${error}\n"npm run content" tells where.`);
    process.exit(1);
  }
}
