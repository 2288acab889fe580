import { rows } from '#config/AssetWriter';
import { CanyonLO } from '#config/tables/challenge';
import type { CreepPlace } from '#config/tables/creep';
import { HangUpChapterLO, HangUpCreepLO, HangUpLO, HangUpTurretLO } from '#config/tables/stage';
import type { CharacterKind } from '../../characters/roster';
import { bossStrength, enemyLevel, foeStrength, idleFood } from '../growth';
import { creepId, ENEMIES, type PackMember } from '../pack';
import { idleRewards, isBossStage, passRewards, waveRewards } from '../rewards';
import { diamonds, food, thing } from '../things';
import { TORCH_SKILLS } from './skills';

/** The chapters, the places they are fought at, and their stages: the first ones are short, so that new places come soon. */
const CHAPTERS = [
  ['骨头平原', 'meadow', 8],
  ['泡泡河谷', 'canyon', 12],
  ['野猫小巷', 'dusk', 20],
  ['跳蚤密林', 'meadow', 40],
  ['雷云高地', 'canyon', 40],
  ['吸尘工厂', 'dusk', 40],
  ['冰封湖岸', 'snow', 60],
  ['月光原野', 'dusk', 60],
  ['雪狼山口', 'snow', 60],
  ['将军城堡', 'meadow', 60],
] as const;

const enemies = (kind: CharacterKind) => ENEMIES.filter((enemy) => enemy.kind === kind);
const foes = enemies('foe');
const bosses = enemies('boss');
const [tower] = enemies('tower');
const [crystal] = enemies('crystal');

/** Whoever stands in the way, in thousandths of a hero of that level. Guards stand around what they guard. */
function wave(stage: number, round: number, rounds: number): CreepPlace[] {
  const level = enemyLevel(stage);
  const place = ({ subType }: PackMember, strength: number): CreepPlace => [creepId(subType), level, strength];
  if (rounds === 1) return [place(bosses[(stage / 4) % bosses.length], bossStrength(stage))];
  const count = Math.min(5, 2 + Math.floor((stage + round) / 5));
  const some = (length: number) =>
    Array.from({ length }, (_, i) => place(foes[(stage * 3 + round * 2 + i) % foes.length], foeStrength(stage)));
  if (stage <= 2 || round < rounds - 1) return some(count);
  return round < rounds
    ? [place(tower, foeStrength(stage) + 100), ...some(Math.max(1, count - 2))]
    : [place(crystal, foeStrength(stage) + 100), ...some(count >> 2)];
}

/** All but bosses end at a crystal tower and its crystal. */
function roundsOf(stage: number): number {
  if (isBossStage(stage)) return 1;
  return [4, 3, 2][stage - 1] ?? 5;
}

const waveId = (stage: number, round: number) => stage * 10 + round;

export const STAGES = CHAPTERS.flatMap(([, , length], i) => Array.from({ length }, () => i + 1)).map((chapterID, i) => {
  const id = i + 1;
  const rounds = roundsOf(id);
  return {
    id,
    chapterID,
    waves: Array.from({ length: rounds }, (_, round) => ({
      id: waveId(id, round + 1),
      creeps: wave(id, round + 1, rounds),
    })),
  };
});

export default [
  rows(
    HangUpChapterLO,
    CHAPTERS.map(([name, background], i) => ({ id: i + 1, name, background })),
  ),
  rows(
    HangUpLO,
    STAGES.map(({ id, chapterID, waves }) => ({
      id,
      chapterID,
      rewards: waveRewards(id),
      rewardsShow: 1,
      hangUpReward: idleRewards(id),
      round: waves.map((each) => each.id),
      passRewards: passRewards(id),
      sectionType: 1,
      // Ten minutes of idling.
      baseGold: idleFood(id) * 120,
    })),
  ),
  rows(
    HangUpCreepLO,
    STAGES.flatMap(({ waves }) =>
      waves.map(({ id, creeps }) => ({
        id,
        battleRound: 15,
        creep1: creeps[0] ?? '',
        creep2: creeps[1] ?? '',
        creep3: creeps[2] ?? '',
        creep4: creeps[3] ?? '',
        creep5: creeps[4] ?? '',
      })),
    ),
  ),
  rows(
    HangUpTurretLO,
    (['torch', 'bigTorch', 'dragonTorch'] as const).map((name, i) => ({
      code: i + 1,
      name: ['竹火把', '烈焰火把', '龙焰火把'][i],
      frequence: [12, 15, 20][i],
      speed: [110, 125, 150][i],
      skill: TORCH_SKILLS[i],
      cost: [thing(name)],
    })),
  ),
  rows(
    CanyonLO,
    Array.from({ length: 100 }, (_, i) => {
      const stage = 20 + i * 3;
      return {
        id: i + 1,
        creeps: wave(stage + (stage % 4 === 0 ? 1 : 0), 1, 5),
        battleRound: 20,
        rewards: [food(idleFood(stage) * 10)],
        fixedRewards: [diamonds(5)],
        positionType: 0,
        avatar: foes[i % foes.length].id,
      };
    }),
  ),
];
