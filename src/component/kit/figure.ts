/*
 * Makes a node that shows a character through `RoleSpine`, splitting the options into the action,
 * the component's props and what goes to the node itself.
 */
import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, type NodeSpec, node, type Props } from '#engine/layout/kit';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { NodeOptions } from './tree';

type FigureOptions = NodeOptions & { action?: string; props?: Props<ComponentTypes['RoleSpine']> };

/** An animated character. It stands idle, or repeats another action. */
export const figure = (name: string, model: string, options: FigureOptions = {}): NodeSpec => {
  const { action = ROLE_ACTION.DJ, props, ...spot } = options;
  const source = ResPathUtils.getCharacterPath(model);
  // If `props` has its own `defaultAction`, that one is used and `action` has no effect.
  const look = { qualityLevel: MODEL_QUALITY.NORMAL, source, defaultAction: action, ...props };
  return node(name, { ...spot, components: [component('RoleSpine', look)] });
};
