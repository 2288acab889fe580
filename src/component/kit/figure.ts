import { node, part, type Tree } from '#engine/layout/kit';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { Spot } from './basics';

/** A character that stands on its place, or does something else all the time. */
export const figure = (
  name: string,
  model: string,
  { action = ROLE_ACTION.DJ, ...spot }: Spot & { action?: string } = {},
): Tree =>
  node(name, {
    ...spot,
    parts: [
      part('RoleSpine', {
        qualityLevel: MODEL_QUALITY.NORMAL,
        source: ResPathUtils.getModelPath(`${model}/${model}`),
        defaultAction: action,
      }),
    ],
  });
