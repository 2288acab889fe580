/*
 * Completes a battle record from the current challenge, the stage tables and the state of the
 * torch. The AI mode is chosen first, because it also decides where the torch stands and how large
 * it is. The look of the fight isn't stored in the record itself: it goes to a cache in
 * `BattleModule`, and the record keeps only the key.
 */
import { HangUpChapterLO, HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { Vec3 } from '#extension/pool/PosUtils';
import { AI_TORCH_ENTITY_ID, BattleAIMode } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BATTLE_TORCH_GUIDE_POS } from '#rules/battle/places';
import { BattleModule } from '../battle/BattleModule';
import type { HangUpModule } from './HangUpModule';
import { getRoundType, ROUND_LOOKS, RoundType } from './rounds';
import { createTorch, standAt } from './torch/createTorch';

/** Where the torch stands. */
const rolePos = new Vec3();

/**
 * Makes a record of the server ready to be decided here: who fights, for how long, and how it looks. Whoever tries a wave
 * again knows who waits there.
 */
export function setUpFight(record: BattleVo, { challengeInfo, torchState }: HangUpModule, isKnown: boolean): void {
  // Without a challenge both are 0.
  const { sectionId = 0, round = 0 } = challengeInfo ?? {};
  const stage = HangUpLO.get(sectionId);
  record.aiMode = modeOf(record, stage?.sectionType);
  // Waves count from 1 but the array from 0, so wave 3 is read at index 2. An unknown stage or
  // wave gives 0.
  record.maxRound = HangUpCreepLO.get(stage?.round?.[round - 1] ?? 0)?.battleRound ?? 0;
  // Emptied before the torch is added, so a record that is set up again doesn't keep its former
  // torch.
  record.aiEntitys.clear();
  const torch = createTorch(torchState);
  if (torch) {
    const isAlone = record.aiMode === BattleAIMode.GUIDE;
    // `rolePos` is shared by all calls, so both branches must fill it anew before it is used.
    if (isAlone) rolePos.set(...BATTLE_TORCH_GUIDE_POS, 0);
    else BattleUtils.GetPosByID(AI_TORCH_ENTITY_ID, record.battleType, rolePos);
    standAt(torch, rolePos, isAlone);
    record.aiEntitys.add(torch);
  }
  present(record, sectionId, round, isKnown);
}

/**
 * Section type 0 wins over the teams, so even a fight with heroes is then `ONLY_TORCH`. An unknown
 * stage has the type `undefined`, not 0, and is decided by whether the first team has units.
 */
function modeOf({ teams }: BattleVo, sectionType: number | undefined): BattleAIMode {
  if (sectionType === 0) return BattleAIMode.ONLY_TORCH;
  return teams[0]?.entities.length ? BattleAIMode.NORMAL : BattleAIMode.GUIDE;
}

function present(record: BattleVo, sectionId: number, round: number, isKnown: boolean): void {
  const stage = HangUpLO.get(sectionId);
  const type = getRoundType(sectionId, round);
  // `delayEnd` is split off because it belongs into `args`, while the rest is spread into the
  // parameters.
  const { delayEnd, ...look } = ROUND_LOOKS[type];
  const [ours, theirs] = record.teams;
  // Heroes go on at once; the player alone has nowhere to go.
  const isAlone = type === RoundType.Normal && !ours?.entities.length;
  record.clientKey = BattleModule.Ins.cacheCustomParams({
    battleType: record.battleType,
    place: HangUpChapterLO.get(stage?.chapterID ?? 0)?.background,
    ...look,
    bossTips: isKnown ? undefined : look.bossTips,
    bossDescCode: type === RoundType.Boss && !isKnown ? (theirs?.entities.get(0)?.code ?? 0) : 0,
    args: { sectionType: stage?.sectionType ?? 0, sectionId, round, delayEnd: isAlone ? 0 : delayEnd },
  });
}
