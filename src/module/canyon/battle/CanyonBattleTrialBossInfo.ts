import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { skillsOf } from '#config/growth/heroSkills';
import { CanyonLO } from '#config/tables/challenge';
import { CreepLO, type StageEnemy } from '#config/tables/creep';
import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { Json } from '#extension/collection/Json';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { ESkillActionType_Battle_Enum as Action, EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleData, BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleBaseWidget } from '../../battle/widgets/BattleBaseWidget';
import type { BattleWidgetEvents } from '../../battle/widgets/BattleWidgetEvents';
import { CanyonEventType, CanyonModule } from '../CanyonModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonBattleTrialBossInfo: CanyonBattleTrialBossInfo;
  }
}

/** Shows the leader of the current wave, how much of the wave is left, and the round. */
@RefClass
export class CanyonBattleTrialBossInfo extends BattleBaseWidget {
  boss_blood_bar!: commonProgressBar;
  boss_blood_lb!: Label;
  boss_tip_lb!: Label;
  skill_gp!: Node;
  boss_icon!: GameSprite;
  RuondLabel!: Label;
  /** Enemies of the wave, the leader first. */
  private creeps: readonly StageEnemy[] = [];
  private enemies: readonly BattleEntityData[] = [];

  override onEnable(): void {
    this.listen(CanyonModule.Ins, CanyonEventType.StageInfoUpdate, this.showBoss);
    this.showBoss();
  }

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    this.enemies = entities.filter(({ camp }) => camp === Side.EBattleSideDefence);
    this.showEnemyCount();
  }

  override onEntityEvent(_event: BattleWidgetEvents, { camp }: BattleEntityData): void {
    if (camp === Side.EBattleSideDefence) this.showEnemyCount();
  }

  override onTeamInfoChanged([, { sumHp, sumMaxHp }]: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    if (this.boss_blood_bar.maxValue !== sumMaxHp) this.boss_blood_bar.init(sumHp, sumMaxHp);
    else this.boss_blood_bar.curValue = sumHp;
    this.boss_blood_lb.string = [Math.max(0, sumHp), sumMaxHp].map(BattleUtils.dealNumDisplay).join('/');
  }

  override onBattleDataChanged({ round, maxRound }: BattleData): void {
    this.RuondLabel.string = `回合${Math.max(1, round)}/${maxRound}`;
  }

  private get leaderHeroId(): number {
    return CreepLO.get(this.creeps[0]?.[0] ?? 0)?.heroId ?? 0;
  }

  /** Whether the wave is a boss. Bosses come alone. */
  private get hasBoss(): boolean {
    return this.creeps.length === 1;
  }

  private showBoss(): void {
    this.creeps = Json.parse(CanyonLO.get(CanyonModule.Ins.stageInfo?.stageId ?? 1)?.creeps) ?? [];
    const avatar = BattleUtils.getAvatarCfg(this.leaderHeroId);
    this.boss_icon.replace(avatar ? ResPathUtils.getShuzhiPath(avatar.avatar2) : '');
    const skills = skillsOf({ code: this.leaderHeroId }).filter(
      ({ code }) => SkillBaseLO.get(code)?.action === Action.Action,
    );
    this.skill_gp.active = this.hasBoss;
    for (const [i, cell] of this.skill_gp.children.entries()) {
      cell.active = skills[i] !== undefined;
      if (skills[i]) cell.getComponent(SkillItemComponent)!.data = { code: skills[i].code, showSkillType: false };
    }
    this.showEnemyCount();
  }

  private showEnemyCount(): void {
    // Before the units are on the field, all enemies of the wave count.
    const enemiesLeft = this.enemies.length ? this.enemies.filter(({ isDead }) => !isDead).length : this.creeps.length;
    const name = BattleUtils.getAvatarCfg(this.leaderHeroId)?.name ?? '';
    this.boss_tip_lb.string = this.hasBoss ? name : `还剩${enemiesLeft}名敌人`;
  }
}
