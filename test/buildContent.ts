import { buildContent } from '../content/build';

/** Whoever runs a single test after a change of rows, pictures or layouts needs the new ones. */
export default async function setup(): Promise<void> {
  try {
    await buildContent();
  } catch (error) {
    // Vitest fails on the stack of such an error, and would say that it has found no tests.
    console.error(`${error}\n"npm run content" tells where.`);
    process.exit(1);
  }
}
