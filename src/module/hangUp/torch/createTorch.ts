import { AvatarLO } from '#config/tables/item';
import { HangUpTurretLO } from '#config/tables/stage';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import { EAttrType_Battle_Enum as Attr, EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BattleAIUtils } from '#rules/battle/ai/BattleAIUtils';
import { torchSkills } from '#rules/battle/ai/torch';
import {
  AI_TORCH_ENTITY_ID,
  BATTLE_LEADER_SCALE,
  BATTLE_NORMAL_SCALE,
  BattleEntityType,
} from '#rules/battle/BattleClientDef';
import type { BattleEntityData, TorchState } from '#rules/battle/BattleEntityData';
import { PlayerModule } from '../../player/PlayerModule';
import { SummonerModule } from '../../summoner/SummonerModule';
import { SummonerSkinModule } from '../../summoner/SummonerSkinModule';

/** The torch with which the player joins the fights. */
export function createTorch(state: TorchState): BattleEntityData | undefined {
  const turret = HangUpTurretLO.get(state.code);
  const { clickAttack } = SummonerModule.Ins;
  const skin = SummonerSkinModule.Ins.wornSkin;
  const torch = BattleAIUtils.createEntity(
    EBattleType_Battle_Enum.EBattleTypeHangUpSystem,
    state.code,
    PlayerModule.Ins.playerInfo?.playerId ?? 0,
    AI_TORCH_ENTITY_ID,
    BattleEntityType.TORCH,
    {
      [Attr.Atk]: clickAttack,
      [Attr.Life]: 1000,
      [Attr.Defence]: 1000,
      [Attr.Anger]: 50,
      [Attr.Speed]: turret?.frequence ?? 0,
    },
  );
  if (!torch) return undefined;
  torch.visible = UnlockMgr.Ins.checkPass(Module.HangUpSystemTurret).allow;
  torch.enable = turret !== undefined;
  Object.assign(torch, state);
  torch.skillLst = torchSkills(turret);
  torch.dermaCode = skin;
  const { model = '', size = 0 } = AvatarLO.get(skin) ?? {};
  torch.model = model;
  torch.modelScale = size / 100;
  return torch;
}

/** Behind his pack he looks smaller than alone before the foes. */
export function standAt(torch: BattleEntityData, place: Vec3, isAlone: boolean): void {
  PosUtils.Ins.impl(place, torch.pos);
  PosUtils.Ins.impl(place, torch.initPos);
  torch.scale = isAlone ? BATTLE_NORMAL_SCALE : BATTLE_LEADER_SCALE;
}
