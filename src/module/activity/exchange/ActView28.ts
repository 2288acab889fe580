/*
 * Reuses the panel and layout of `ActView2122` for another activity.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { ActView2122 } from './ActView2122';

@RefClass
export class ActView28 extends ActView2122 {}
