import { type BattleBackgroundName, HangUpChapterLO, HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { waveEnemies } from '#config/waveEnemies';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { BattleEnterSceneType as Enter } from '#rules/battle/BattleClientDef';
import type { BattleCustomParamsVo, BattleVo } from '#rules/battle/BattleVo';
import { createEnemyUnit } from '#rules/battle/fighters';

/** Returns the background of a stage. */
export const getStageBackground = (sectionId: number): BattleBackgroundName | undefined =>
  HangUpChapterLO.get(HangUpLO.get(sectionId)?.chapterID ?? 0)?.background;

export enum RoundType {
  Normal = 1,
  Boss = 2,
  Tower = 3,
  Crystal = 4,
}

/** Returns the number of waves of a stage; 0 if the stage doesn't exist. */
export const getWaveCount = (sectionId: number): number => HangUpLO.get(sectionId)?.round?.length ?? 0;

/**
 * Returns the type of a wave. If a stage has only one wave, it is a boss. From stage 3 on, the last two waves of all
 * other stages are a tower and its crystal.
 */
export function getRoundType(sectionId: number, round: number): RoundType {
  const waves = getWaveCount(sectionId);
  if (waves <= 1) return RoundType.Boss;
  if (sectionId <= 2) return RoundType.Normal;
  if (round === waves) return RoundType.Crystal;
  return round === waves - 1 ? RoundType.Tower : RoundType.Normal;
}

/**
 * How the units of a wave enter, and how the boss is shown. `delayEnd` is added to the pause after the fight, in
 * seconds.
 */
type RoundPresentation = Pick<BattleCustomParamsVo, 'enterType' | 'bossHpInfo' | 'bossTips'> & { delayEnd: number };

const createHpBarInfo = (name: string, icon: string) => ({ name, icon: `hangup/ui/common_icon_${icon}` });

const ROUND_PRESENTATIONS: Readonly<Record<RoundType, RoundPresentation>> = {
  [RoundType.Normal]: { enterType: Enter.LeftStand_RightMove, delayEnd: -0.5 },
  [RoundType.Boss]: {
    enterType: Enter.LeftMove_RightDown,
    bossHpInfo: createHpBarInfo('BOSS', 'boss'),
    bossTips: 'ui_BOSSlaixi_1_01',
    delayEnd: 0.5,
  },
  [RoundType.Tower]: {
    enterType: Enter.LeftMove_RightStand,
    bossHpInfo: { ...createHpBarInfo('水晶塔', 'fangyuta'), isBuilding: true },
    bossTips: 'ui_fangyutai_1',
    delayEnd: 0.5,
  },
  [RoundType.Crystal]: {
    enterType: Enter.Normal,
    bossHpInfo: { ...createHpBarInfo('水晶', 'shuijing'), isBuilding: true },
    delayEnd: 0.5,
  },
};

/** Returns how a fight of the campaign is shown. If `isNew` is true, a boss or building is announced. */
export function presentationOf(
  { battleType, teams }: Pick<BattleVo, 'battleType' | 'teams'>,
  sectionId: number,
  round: number,
  isNew: boolean,
): BattleCustomParamsVo {
  const stage = HangUpLO.get(sectionId);
  const type = getRoundType(sectionId, round);
  const { delayEnd, ...presentation } = ROUND_PRESENTATIONS[type];
  const [ownTeam, enemyTeam] = teams;
  // Whether a normal wave is fought without heroes. With heroes, the pause after the wave is shorter, because they run
  // on at once.
  const hasNoHeroes = type === RoundType.Normal && !ownTeam?.entities.length;
  return {
    battleType,
    background: getStageBackground(sectionId),
    ...presentation,
    bossTips: isNew ? presentation.bossTips : undefined,
    bossDescCode: isNew && type === RoundType.Boss ? (enemyTeam?.entities.get(0)?.code ?? 0) : 0,
    args: { sectionType: stage?.sectionType ?? 0, sectionId, round, delayEnd: hasNoHeroes ? 0 : delayEnd },
  };
}

/** Returns the enemies of the wave that follows the given one. */
export function getEnemiesAfterWave(sectionId: number, round: number): BattleEntity_BattleDef_S2C[] {
  const next = HangUpLO.get(sectionId)?.round?.[round] ?? HangUpLO.get(sectionId + 1)?.round?.[0];
  const wave = HangUpCreepLO.get(next ?? 0);
  if (!wave) return [];
  return waveEnemies(wave).flatMap((enemy) => createEnemyUnit(0, enemy) ?? []);
}
