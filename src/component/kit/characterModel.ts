/*
 * Turns the name of a model into a node whose `RoleSpine` component gets the path from
 * `ResPathUtils` and the action to play.
 */
import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, type NodeSpec, node, type Props } from '#engine/layout/kit';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { NodeOptions } from './nodeHelpers';

type CharacterModelOptions = NodeOptions & { action?: string; props?: Props<ComponentTypes['RoleSpine']> };

/** An animated character that repeats `action`. By default it stands idle. */
export const characterModel = (name: string, model: string, options: CharacterModelOptions = {}): NodeSpec => {
  const { action = ROLE_ACTION.DJ, props, ...nodeOptions } = options;
  const source = ResPathUtils.getCharacterPath(model);
  // `props` comes last, so a `source`, `qualityLevel` or `defaultAction` in it wins over the
  // values here, even over `action`.
  const spineProps = { qualityLevel: MODEL_QUALITY.NORMAL, source, defaultAction: action, ...props };
  return node(name, { ...nodeOptions, components: [component('RoleSpine', spineProps)] });
};
