import { RefClass } from '#engine/base/ClassUtils';
import { ActView31 } from './ActView31';

/** Week card of the Halloween festival. */
@RefClass
export class ActView7087 extends ActView31 {}
