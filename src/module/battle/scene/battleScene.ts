import { everywhere, node, nodeRef, part, partRef, pinned, type Tree, withParts } from '#component/kit';
import { battlePlace } from '../../common/field/placeLayout';
import { skillBanner } from '../banner/skillBanner';
import { entityModel, summonerModel, torchModel } from '../models/modelLayouts';
import { damageJump, msgJump } from '../widgets/jumpLayouts';

/** The scene of a fight. Scenes differ in their widgets only. */
export const battleScene = (widgets: Tree[]): Tree =>
  withParts(
    pinned(
      node('battle_scene', { size: [720, 1280] }, [
        node('world', { parts: [part('CameraController')] }, [
          battlePlace(),
          node('bgLayer'),
          node('objsLayer', { parts: [part('InDepth')] }),
          node('effectLayer'),
          node('objUILayer'),
          node('msgLayer', {}, [skillBanner(), msgJump(), damageJump()]),
        ]),
        ...widgets,
      ]),
      everywhere,
    ),
    part('EffectManager', {
      bgLayer: nodeRef('bgLayer'),
      effectLayer: nodeRef('effectLayer'),
      msgLayer: nodeRef('msgLayer'),
    }),
    part('BattleHUD', {
      place: partRef('BattlePlace', 'place'),
      effectMgr: partRef('EffectManager', 'battle_scene'),
      camera: partRef('CameraController', 'world'),
      objsLayer: nodeRef('objsLayer'),
      objUILayer: nodeRef('objUILayer'),
      heroPerfab: entityModel(),
      torchPerfab: torchModel(),
      summonerPerfab: summonerModel(),
      banner: partRef('YellSkillEffect', 'skill_banner'),
    }),
  );
