import { buildContent } from '../content/build';

/** Whoever runs a single test after a change of rows, pictures or layouts needs the new ones. */
export default async function setup(): Promise<void> {
  await buildContent();
}
