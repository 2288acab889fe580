import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { BattleData, BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleDamageBoard } from '../battle/widgets/BattleDamageBoard';
import { bossModuleOf } from './bossModules';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TrialBossBox: TrialBossBox;
  }
}

/** Counts how many rewards the player's damage has reached during a fight. */
@RefClass
export class TrialBossBox extends BattleDamageBoard {
  box_num_lb: Label | null = null;
  box_img: Node | null = null;
  private rewardCount = 0;
  private battleType = Battle.EBattleTypeTrialBoss;

  override onBattleDataChanged({ battleType }: BattleData): void {
    this.battleType = battleType;
  }

  override onEntitiesDataChanged(): void {
    super.onEntitiesDataChanged();
    this.showCount(0);
  }

  override onTeamInfoChanged(teams: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    super.onTeamInfoChanged(teams);
    const isWorldBoss = this.battleType === Battle.EBattleTypeServerBoss;
    const { foughtBossTargets } = bossModuleOf(isWorldBoss ? Module.ServerBoss : Module.TrialBoss);
    const count = foughtBossTargets.filter(({ hurt }) => hurt <= this.damage).length;
    if (count > this.rewardCount) this.animateBox();
    this.showCount(count);
  }

  private showCount(count: number): void {
    this.rewardCount = count;
    this.box_num_lb!.string = String(count);
  }

  private animateBox(): void {
    tween(this.box_img!)
      .to(0.12, { scaleX: 1.4, scaleY: 1.4 })
      .to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' })
      .start(this.clock);
  }
}
