import { beforeAll, beforeEach } from 'vitest';
import { setLuck } from './harness/luck';

// Gives each test its own random numbers, which are the same each time, whatever ran before in the same worker.
beforeEach(({ task }) => setLuck(task.fullName));

/** Sets the random numbers for code that runs while files load, before their first test. */
const begin = () => setLuck('files');
begin();
beforeAll(begin);
