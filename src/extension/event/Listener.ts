import { BaseLog } from './BaseLog';
import { listening } from './listening';

/** Base of managers, modules and all else that announces what happened to it. */
export class Listener extends listening(BaseLog) {}
