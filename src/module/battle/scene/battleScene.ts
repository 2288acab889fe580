import {
  component,
  componentRef,
  FILL_PARENT,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  sprite,
  withComponents,
} from '#component/kit';
import { DESIGN_WIDTH } from '#engine/frame/designSize';
import { battleBackground } from '../../common/field/backgroundLayout';
import { BANNER_DISTANCE } from '../banner/bannerPosition';
import { skillBanner } from '../banner/skillBanner';
import { entityModel, summonerModel, torchModel } from '../models/modelLayouts';
import { damageJump, msgJump } from '../widgets/jumpLayouts';
import type { ScreenOffsets } from './FieldCamera';

export interface FieldOptions {
  zoom: number;
  /** Distance from the upper edge of the screen to the middle of the field. */
  fieldOffsets: ScreenOffsets;
  /** Distance from the upper edge of the screen to the skill banner. */
  bannerOffsets: ScreenOffsets;
  /** Distance between the banner and the side of the screen. */
  bannerMargin: number;
  /** Scale of the units, relative to their normal size. */
  unitScale?: number;
  /** Nodes in front of the units. */
  frontNodes?: NodeSpec[];
  /** Model of the leaders, in scenes where they fight beside their heroes. */
  leaderModel?: NodeSpec;
}

/** Options for fights between two teams: smaller units, and spectators in front of the field. */
const duelOptions: FieldOptions = {
  zoom: 0.96,
  fieldOffsets: [766, 892],
  bannerOffsets: [274, 338],
  bannerMargin: 20,
  unitScale: 0.88,
  frontNodes: [
    withComponents(
      {
        ...sprite('front_row', 'battle/ui/front_row', { at: [0, -236], anchor: [0.5, 1], scale: 1 / 0.96 }),
        children: [sprite('cook', 'battle/ui/cook', { at: [-4, 0], anchor: [0.5, 1] })],
      },
      component('BattleSpectators', { cook: nodeRef('cook') }),
    ),
  ],
  leaderModel: summonerModel(),
};

/** Creates the scene of a fight. The options say how much space the widgets leave for the field. */
export function battleScene(
  widgets: NodeSpec[],
  { zoom, fieldOffsets, bannerOffsets, bannerMargin, unitScale = 1, frontNodes = [], leaderModel } = duelOptions,
): NodeSpec {
  const fieldCamera = component('FieldCamera', { zoom, fieldOffsets, bannerOffsets, banner: nodeRef('ribbon') });
  return withComponents(
    pinned(
      node('battle_scene', { size: [720, 1280] }, [
        node('world', { components: [component('CameraController'), fieldCamera] }, [
          battleBackground('meadow', zoom),
          node('bgLayer'),
          node('objsLayer', { components: [component('SortByDepth')] }),
          node('effectLayer'),
          ...frontNodes,
          node('objUILayer'),
          node('msgLayer', {}, [
            skillBanner(BANNER_DISTANCE - (DESIGN_WIDTH / 2 - bannerMargin) / zoom),
            msgJump(),
            damageJump(),
          ]),
        ]),
        ...widgets,
      ]),
      FILL_PARENT,
    ),
    component('EffectManager', {
      bgLayer: nodeRef('bgLayer'),
      effectLayer: nodeRef('effectLayer'),
      msgLayer: nodeRef('msgLayer'),
    }),
    component('BattleHUD', {
      background: componentRef('BattleBackground', 'place'),
      effectMgr: componentRef('EffectManager', 'battle_scene'),
      camera: componentRef('CameraController', 'world'),
      objsLayer: nodeRef('objsLayer'),
      objUILayer: nodeRef('objUILayer'),
      heroPerfab: entityModel(),
      torchPerfab: torchModel(),
      summonerPerfab: leaderModel,
      banner: componentRef('YellSkillEffect', 'skill_banner'),
      unitScale,
    }),
  );
}
