import { Json } from '#extension/collection/Json';
import type { AnswerOf } from '#rules/activities/types';
import type { ActivityAnswer } from './ActivityModuleEventType';

/** What an answer to an operation tells beside what it pays. Any of it may be missing. */
export const toldBy = <C>({ info }: ActivityAnswer): Partial<AnswerOf<C>> => Json.parse<AnswerOf<C>>(info) ?? {};
