import { ListView } from '#component/list/ListView';
import type { RewardList } from '#config/schema/entities';
import { ModuleOpenLO, UnlockLO } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { getSummonerSkinPath } from '../summoner/getSummonerSkinPath';
import './TossAnimation';

export interface LevelUp {
  oldLevel: number;
  level: number;
  rewards?: RewardList;
}

/** Announces a new player level with its rewards and the feature that unlocks next. */
@RefClass
export class PlayerLevelUpPanel extends BasePanel<LevelUp> {
  override readonly skinName = 'player/prefabs/playerLevelUpPanel';
  override readonly isCelebration = true;
  override openSound = AudioConfig.LevelUp;

  /** The backdrop has its own fade-in, so it is left out of the view's transition. */
  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => name !== 'backdrop');
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView({ oldLevel, level, rewards }: LevelUp): void {
    this.label('lb_oldLevel').string = String(oldLevel);
    this.label('lb_newLevel').string = String(level);
    this.component('gp_rewards', ListView).dataProvider = [...(rewards?.entites ?? [])];
    const unlockingFeature = findNextFeature(level);
    this.node('gp_fly').active = unlockingFeature !== undefined;
    if (!unlockingFeature) return;
    this.sprite('img_fly').source = ResPathUtils.getShuzhiPath(unlockingFeature.pic);
    this.label('lb_fly').string = `达到${unlockingFeature.level}级解锁${unlockingFeature.name}`;
  }

  override show(): void {
    this.component('leader', RoleSpine).replace(getSummonerSkinPath());
    this.component('title_effect', GameSpine).play('ui_shengji_1_01', false, true);
  }
}

/** Returns the next feature that unlocks by player level alone. Skips features that aren't part of this build. */
function findNextFeature(level: number): { name: string; pic: string; level: number } | undefined {
  const features = ModuleOpenLO.store.getValues().flatMap(({ moduleId, name, pic }) => {
    const [conditionType, requiredLevel = 0] = UnlockLO.get(moduleId)?.condition ?? [];
    return conditionType === Unlock.Level && requiredLevel > level && JumpMgr.Ins.hasTarget(moduleId)
      ? [{ name, pic, level: requiredLevel }]
      : [];
  });
  return features.sort((a, b) => a.level - b.level)[0];
}
