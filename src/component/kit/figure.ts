import { node, type Props, part, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { Spot } from './tree';

type FigureOptions = Spot & { action?: string; props?: Props<Parts['RoleSpine']> };

/** A character that stands on its place, or does something else all the time. */
export const figure = (name: string, model: string, options: FigureOptions = {}): Tree => {
  const { action = ROLE_ACTION.DJ, props, ...spot } = options;
  const source = ResPathUtils.getCharacterPath(model);
  const look = { qualityLevel: MODEL_QUALITY.NORMAL, source, defaultAction: action, ...props };
  return node(name, { ...spot, parts: [part('RoleSpine', look)] });
};
