/*
 * Follows one enemy through the fight and mirrors its life and anger in two bars and a label.
 * Battle data decides whether the widget is visible, entity data picks the unit and sets up the
 * bars, and unit events then update them. Battle data has to come before entity data, since the
 * unit's own life bar is hidden only if this widget is already visible.
 */
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { BattleEntityType } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleData } from '#rules/battle/IBattleBridge';
import { BattleBaseWidget } from './BattleBaseWidget';
import { BattleWidgetEvents } from './BattleWidgetEvents';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleTrialBossInfo: BattleTrialBossInfo;
  }
}

/**
 * Shows life and anger of the boss, in fights with `bossHpInfo`. The boss is the enemy hero with the highest maximum
 * life.
 */
@RefClass
export class BattleTrialBossInfo extends BattleBaseWidget {
  trial_boss_pro_bar: commonProgressBar | null = null;
  trial_boss_anger_pro_bar: commonProgressBar | null = null;
  trial_boss_blood_lb: Label | null = null;
  /**
   * Compared by identity in onEntityEvent, so events must carry the same object that the entity
   * list held.
   */
  private boss: BattleEntityData | undefined;

  override onLoad(): void {
    this.node.renderable = false;
  }

  override onBattleDataChanged({ params }: BattleData): void {
    this.node.renderable = params?.bossHpInfo !== undefined;
  }

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    const enemies = entities.filter(
      ({ camp, entityType }) => camp === Side.EBattleSideDefence && entityType === BattleEntityType.HERO,
    );
    // On a tie the earlier unit stays: maximum lives of 500, 900 and 900 pick the second. Without
    // enemy heroes the result is undefined.
    this.boss = enemies.reduce<BattleEntityData | undefined>(
      (a, b) => (a && a.lifeMax >= b.lifeMax ? a : b),
      undefined,
    );
    // The bars keep their last values in this case, and unit events are ignored until a later list
    // contains an enemy hero.
    if (!this.boss) return;
    const { entityId, life, lifeMax, anger, angerMax } = this.boss;
    if (this.node.renderable) this.hud.hideLifeBar(entityId);
    this.trial_boss_pro_bar?.init(life, lifeMax);
    this.trial_boss_anger_pro_bar?.init(anger, angerMax);
    this.showLife(this.boss);
  }

  override onEntityEvent(event: BattleWidgetEvents, entity: BattleEntityData): void {
    if (entity !== this.boss || event !== BattleWidgetEvents.LifeChanged) return;
    if (this.trial_boss_pro_bar) this.trial_boss_pro_bar.curValue = entity.life;
    // Anger has no event of its own; LifeChanged covers it too.
    if (this.trial_boss_anger_pro_bar) this.trial_boss_anger_pro_bar.curValue = entity.anger;
    this.showLife(entity);
  }

  private showLife({ life, lifeMax }: BattleEntityData): void {
    // A final hit can leave life below zero; the label then shows it as 0.
    const [currentLife, maxLife] = [Math.max(0, life), lifeMax].map(BattleUtils.dealNumDisplay);
    if (this.trial_boss_blood_lb) this.trial_boss_blood_lb.string = `${currentLife}/${maxLife}`;
  }
}
