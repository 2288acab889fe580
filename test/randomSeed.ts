import { beforeAll, beforeEach } from 'vitest';
import { seedRandom } from './harness/randomSeed';

// Gives each test its own random numbers, which are the same each time, whatever ran before in the same worker.
beforeEach(({ task }) => seedRandom(task.fullName));

/** Sets the random numbers for code that runs while test files load, before their first test. */
const seedFileLoading = () => seedRandom('files');
seedFileLoading();
beforeAll(seedFileLoading);
