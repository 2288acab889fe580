import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { Vec3 } from '#extension/pool/PosUtils';
import { AI_TORCH_ENTITY_ID, BattleAIMode } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BATTLE_TORCH_GUIDE_POS } from '#rules/battle/positions';
import type { HangUpModule } from './HangUpModule';
import { createTorch, placeTorch } from './torch/createTorch';

/** Position of the torch. */
const rolePos = new Vec3();

/**
 * Prepares a fight that the server has sent, so that the client can simulate it. Sets the AI mode and the maximum
 * number of rounds, and adds the torch.
 */
export function prepareFight(record: BattleVo, { challengeInfo, torchState }: HangUpModule): void {
  const { sectionId = 0, round = 0 } = challengeInfo ?? {};
  const stage = HangUpLO.get(sectionId);
  record.aiMode = aiModeOf(record, stage?.sectionType);
  record.maxRound = HangUpCreepLO.get(stage?.round?.[round - 1] ?? 0)?.battleRound ?? 0;
  record.aiEntitys.clear();
  const torch = createTorch(torchState);
  if (torch) {
    const isTorchAlone = record.aiMode === BattleAIMode.GUIDE;
    if (isTorchAlone) rolePos.set(...BATTLE_TORCH_GUIDE_POS, 0);
    else BattleUtils.GetPosByID(AI_TORCH_ENTITY_ID, record.battleType, rolePos);
    placeTorch(torch, rolePos, isTorchAlone);
    record.aiEntitys.add(torch);
  }
}

function aiModeOf({ teams }: BattleVo, sectionType: number | undefined): BattleAIMode {
  if (sectionType === 0) return BattleAIMode.ONLY_TORCH;
  return teams[0]?.entities.length ? BattleAIMode.NORMAL : BattleAIMode.GUIDE;
}
