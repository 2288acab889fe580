import {
  component,
  componentRef,
  fillParent,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  sprite,
  withComponents,
} from '#component/kit';
import { designWidth } from '#engine/frame/designSize';
import { battlePlace } from '../../common/field/placeLayout';
import { CALL_WAY } from '../banner/callPlace';
import { skillBanner } from '../banner/skillBanner';
import { entityModel, summonerModel, torchModel } from '../models/modelLayouts';
import { damageJump, msgJump } from '../widgets/jumpLayouts';
import type { Depths } from './FieldCamera';

export interface FieldView {
  zoom: number;
  /** See `FieldCamera`. */
  field: Depths;
  call: Depths;
  /** How far from the side of the screen the banner ends. */
  callMargin: number;
  /** Figures are so large beside their usual size. */
  figureSize?: number;
  /** What stands before the fighters. */
  front?: NodeSpec[];
  /** Where leaders fight beside their heroes. */
  leader?: NodeSpec;
}

/** The player's pack at the left and another one at the right: whoever doesn't fight looks on. */
const duel: FieldView = {
  zoom: 0.96,
  field: [766, 892],
  call: [274, 338],
  callMargin: 20,
  figureSize: 0.88,
  front: [
    withComponents(
      {
        ...sprite('front_row', 'battle/ui/front_row', { at: [0, -236], anchor: [0.5, 1], scale: 1 / 0.96 }),
        children: [sprite('cook', 'battle/ui/cook', { at: [-4, 0], anchor: [0.5, 1] })],
      },
      component('FrontRow', { cook: nodeRef('cook') }),
    ),
  ],
  leader: summonerModel(),
};

/** The scene of a fight. Scenes differ in their widgets, and in how much room those leave for the field. */
export function battleScene(
  widgets: NodeSpec[],
  { zoom, field, call, callMargin, figureSize = 1, front = [], leader } = duel,
): NodeSpec {
  const fieldCamera = component('FieldCamera', { zoom, field, call, banner: nodeRef('ribbon') });
  return withComponents(
    pinned(
      node('battle_scene', { size: [720, 1280] }, [
        node('world', { components: [component('CameraController'), fieldCamera] }, [
          battlePlace('meadow', zoom),
          node('bgLayer'),
          node('objsLayer', { components: [component('InDepth')] }),
          node('effectLayer'),
          ...front,
          node('objUILayer'),
          node('msgLayer', {}, [
            skillBanner(CALL_WAY - (designWidth / 2 - callMargin) / zoom),
            msgJump(),
            damageJump(),
          ]),
        ]),
        ...widgets,
      ]),
      fillParent,
    ),
    component('EffectManager', {
      bgLayer: nodeRef('bgLayer'),
      effectLayer: nodeRef('effectLayer'),
      msgLayer: nodeRef('msgLayer'),
    }),
    component('BattleHUD', {
      place: componentRef('BattlePlace', 'place'),
      effectMgr: componentRef('EffectManager', 'battle_scene'),
      camera: componentRef('CameraController', 'world'),
      objsLayer: nodeRef('objsLayer'),
      objUILayer: nodeRef('objUILayer'),
      heroPerfab: entityModel(),
      torchPerfab: torchModel(),
      summonerPerfab: leader,
      banner: componentRef('YellSkillEffect', 'skill_banner'),
      figureSize,
    }),
  );
}
