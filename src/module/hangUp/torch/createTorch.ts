import { AvatarLO } from '#config/tables/item';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { createTorchUnit } from '#rules/battle/ai/torch';
import { BATTLE_LEADER_SCALE, BATTLE_NORMAL_SCALE } from '#rules/battle/BattleClientDef';
import type { BattleEntityData, TorchState } from '#rules/battle/BattleEntityData';
import { PlayerModule } from '../../player/PlayerModule';
import { SummonerModule } from '../../summoner/SummonerModule';
import { SummonerSkinModule } from '../../summoner/SummonerSkinModule';

/** Returns the battle data of the torch that takes part in the player's fights; undefined if there is no such torch. */
export function createTorch(state: TorchState): BattleEntityData | undefined {
  const { playerId = 0 } = PlayerModule.Ins.playerInfo ?? {};
  const torch = createTorchUnit(state.code, playerId, SummonerModule.Ins.clickAttack);
  if (!torch) return undefined;
  torch.visible = UnlockMgr.Ins.checkPass(Module.HangUpSystemTurret).allow;
  Object.assign(torch, state);
  const skin = SummonerSkinModule.Ins.currentSkin;
  torch.dermaCode = skin;
  const { model = '', size = 0 } = AvatarLO.get(skin) ?? {};
  torch.model = model;
  torch.modelScale = size / 100;
  return torch;
}

/** Sets the position and size of the torch. It is smaller behind heroes than alone in front of the enemies. */
export function placeTorch(torch: BattleEntityData, position: Vec3, isAlone: boolean): void {
  PosUtils.Ins.impl(position, torch.pos);
  PosUtils.Ins.impl(position, torch.initPos);
  torch.scale = isAlone ? BATTLE_NORMAL_SCALE : BATTLE_LEADER_SCALE;
}
