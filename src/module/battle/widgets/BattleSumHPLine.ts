import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleData, BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { LifeBar } from '../models/LifeBar';
import { BattleBaseWidget } from './BattleBaseWidget';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleSumHPLine: BattleSumHPLine;
  }
}

/** Shows the life of all enemies together, in fights with a boss. */
@RefClass
export class BattleSumHPLine extends BattleBaseWidget {
  boos_name: Label | null = null;
  icon: GameSprite | null = null;
  hpline: Node | null = null;
  /** Bar behind `hpline` that shrinks later, to show how much life a hit took. */
  hpline2: Node | null = null;
  lb_hp: Label | null = null;
  lb_rate: Label | null = null;
  lb_leftRound: Label | null = null;
  /** Width of a full bar, in pixels. */
  hpWidth = 0;

  private readonly lifeBar = new LifeBar(1.25);

  override onLoad(): void {
    this.node.renderable = false;
  }

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    this.lifeBar.reset();
    const enemies = entities.filter(({ camp, isDead }) => camp === Side.EBattleSideDefence && !isDead);
    // A single enemy needs no life bar of its own, since this bar shows the same.
    if (this.node.renderable && enemies.length === 1) this.hud.hideLifeBar(enemies[0].entityId);
  }

  override onBattleDataChanged({ params, round, maxRound }: BattleData): void {
    const boss = params?.bossHpInfo;
    this.node.renderable = boss !== undefined;
    if (!boss) return;
    this.icon?.replace(boss.icon);
    if (this.boos_name) this.boos_name.string = boss.name;
    // The current round counts as remaining.
    const roundsLeft = Math.min(maxRound, maxRound - round + 1);
    if (this.lb_leftRound) this.lb_leftRound.string = roundsLeft > 0 ? `剩${roundsLeft}回合` : '';
  }

  override onTeamInfoChanged([, { sumHp, sumMaxHp }]: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    const { lb_hp, lb_rate } = this;
    const ratio = sumMaxHp > 0 ? Math.max(0, sumHp) / sumMaxHp : 0;
    if (lb_hp) lb_hp.string = `${BattleUtils.dealNumDisplay(sumHp)}/${BattleUtils.dealNumDisplay(sumMaxHp)}`;
    if (lb_rate) lb_rate.string = `${ratio < 1 ? Math.min(99, Math.ceil(100 * ratio)) : 100}%`;
    this.lifeBar.set(ratio);
    if (this.hpline) this.hpline.width = this.hpWidth * this.lifeBar.frontRatio;
    this.updateLossBar();
  }

  override update(dt: number): void {
    this.lifeBar.advance(dt * this.clock.rate);
    this.updateLossBar();
  }

  private updateLossBar(): void {
    if (this.hpline2) this.hpline2.width = this.hpWidth * this.lifeBar.rearRatio;
  }
}
