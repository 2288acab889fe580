import { Json } from '#extension/collection/Json';
import type { AnswerOf } from '#rules/activities/types';
import type { ActivityAnswer } from './ActivityModuleEventType';

/** Parses the additional information of an answer. Any field may be missing. */
export const parseAnswerInfo = <C>({ info }: ActivityAnswer): Partial<AnswerOf<C>> =>
  Json.parse<AnswerOf<C>>(info) ?? {};
