import { pointer } from '#engine/input/Pointer';

// Files share a worker, and the first tap of one is no second tap after the last of another.
pointer.step(1);
