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
import { BANNER_DISTANCE } from '../banner/callPlace';
import { skillBanner } from '../banner/skillBanner';
import { entityModel, summonerModel, torchModel } from '../models/modelLayouts';
import { damageJump, msgJump } from '../widgets/jumpLayouts';
import type { ScreenOffsets } from './FieldCamera';

export interface FieldView {
  zoom: number;
  /** See `FieldCamera`. */
  field: ScreenOffsets;
  call: ScreenOffsets;
  /** Distance between the banner and the side of the screen. */
  callMargin: number;
  /** Scale of the units, relative to their normal size. */
  figureSize?: number;
  /** Nodes in front of the units. */
  front?: NodeSpec[];
  /** Model of the leaders, in scenes where they fight beside their heroes. */
  leader?: NodeSpec;
}

/** The player's team on the left, the opponent's on the right, and spectators in front. */
const duelOptions: FieldView = {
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

/** Creates the scene of a fight. The options say how much space the widgets leave for the field. */
export function battleScene(
  widgets: NodeSpec[],
  { zoom, field, call, callMargin, figureSize = 1, front = [], leader } = duelOptions,
): NodeSpec {
  const fieldCamera = component('FieldCamera', { zoom, field, call, banner: nodeRef('ribbon') });
  return withComponents(
    pinned(
      node('battle_scene', { size: [720, 1280] }, [
        node('world', { components: [component('CameraController'), fieldCamera] }, [
          battlePlace('meadow', zoom),
          node('bgLayer'),
          node('objsLayer', { components: [component('SortByDepth')] }),
          node('effectLayer'),
          ...front,
          node('objUILayer'),
          node('msgLayer', {}, [
            skillBanner(BANNER_DISTANCE - (designWidth / 2 - callMargin) / zoom),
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
