import { RefClass } from '#engine/base/ClassUtils';
import { ActView31 } from './ActView31';

/** The same in the week of frights. */
@RefClass
export class ActView7087 extends ActView31 {}
