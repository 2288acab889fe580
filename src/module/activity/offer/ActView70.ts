import { RefClass } from '#engine/base/ClassUtils';
import { ActView6 } from './ActView6';

/** Gift bags that are sold at a discount for a week. */
@RefClass
export class ActView70 extends ActView6 {}
