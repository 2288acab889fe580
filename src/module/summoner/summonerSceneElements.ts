import { heroModel, type NodeSpec, node, sprite, tallGroup, tallStage } from '#component/kit';

const SCENE_SIZE: [number, number] = [636, 478];
const FLOOR_POSITION: [number, number] = [0, 30];

const paradeNodes = [
  sprite('rank_left', 'summoner/ui/rank_left', { at: [-218, 110] }),
  sprite('rank_right', 'summoner/ui/rank_right', { at: [218, 110] }),
  sprite('drum', 'summoner/ui/drum', { at: [0, 62] }),
  heroModel('model', { at: [-3, 62], scale: 0.73 }),
];

/** Scene with the leader on a drum in front of the pups, 636 × 478 pixels. Its upper edge is at y = 508. */
export const summonerScene = (): NodeSpec[] => [
  sprite('parade', 'summoner/ui/parade', { at: [0, 269] }),
  node('pack', { at: FLOOR_POSITION }, paradeNodes),
];

/** Like `summonerScene`, but for a `tallWindow`. */
export const tallSummonerScene = (): NodeSpec[] => [
  tallStage('parade', 'summoner/ui/parade', SCENE_SIZE, FLOOR_POSITION),
  tallGroup('pack', SCENE_SIZE, FLOOR_POSITION, paradeNodes),
];
