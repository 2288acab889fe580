import { beforeAll, beforeEach } from 'vitest';
import { setLuck } from './harness/luck';

// No test hangs on luck: each has its own, which is the same each time, whatever its worker has played before.
beforeEach(({ task }) => setLuck(task.fullName));

/** Of what files draw while they load, and before their first test. */
const begin = () => setLuck('files');
begin();
beforeAll(begin);
