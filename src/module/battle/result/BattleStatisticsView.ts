/*
 * Fills the window that compares both sides of a fight. `updateView` gets the units of each side
 * from `statisticsOf`, and the first unit of a side serves as its best one: it appears in the
 * tug-of-war and lends its name and picture to a side without a player. The remaining work is
 * pairing the units by rank for the list, whose rows and items draw themselves. The two imports
 * without names load the classes that the layout refers to by name.
 */
import { EntityActionType } from '#component/item/entities';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { ROLE_POSE } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { CommonModule } from '../../common/CommonModule';
import { CommonModuleEventType } from '../../common/CommonModuleEventType';
import { PlayerHeadDataComponent } from '../../player/head/PlayerHeadDataComponent';
import './BattleStatisticsItem';
import './BattleStatisticsRow';
import { loopPoses } from './ResultTeam';
import { type BattleStatisticsItemVo, statisticsOf } from './statistics';

/**
 * Texts by result, then by side: index 0 is the attacker, index 1 the defender. The result is seen
 * from the attacker, so a win gives the attacker '胜利' and the defender '失败'.
 */
const RESULT_TEXTS = {
  [Result.EBattleResultWin]: ['胜利', '失败'],
  [Result.EBattleResultLose]: ['失败', '胜利'],
  [Result.EBattleResultDraw]: ['平局', '平局'],
} as const;

/** Compares the statistics of both sides of a fight. */
@RefClass
export class BattleStatisticsView extends BasePanel<BattleVo> {
  override readonly skinName = 'battle/prefabs/view/battle_statistics_view';

  override addEvents(): void {
    super.addEvents();
    // The loader comes from the BattleStatisticsItem whose picture was tapped.
    this.listen(CommonModule.Ins, CommonModuleEventType.OnClickBattleStatisticItem, (_, [hero]) =>
      hero.showDetails(EntityActionType.Brief),
    );
  }

  override updateView(battle: BattleVo): void {
    const sides = statisticsOf(battle);
    for (const [i, units] of sides.entries()) this.showSide(i, battle, units[0]);
    // The longer side sets the number of rows. With 5 units against 3, the last two rows hold
    // undefined on the right, and BattleStatisticsRow hides that half.
    const length = Math.max(...sides.map((units) => units.length));
    this.component('units', ScrollerListComponent).dataProvider = Array.from({ length }, (_, i) =>
      sides.map((units) => units[i]),
    );
    this.showTugOfWar(
      sides.map(([best]) => modelOf(best)),
      battle.result === Result.EBattleResultWin,
    );
  }

  override show(): void {
    const tugOfWar = this.node('tug');
    // Sways the node between x = −7 and x = 5. It changes `x` alone, so it doesn't disturb the
    // mirroring that `showTugOfWar` does with `scaleX`.
    const pullTween = tween(tugOfWar)
      .repeatForever(
        tween(tugOfWar).to(0.5, { x: -7 }, { easing: 'inOutSine' }).to(0.4, { x: 5 }, { easing: 'inOutSine' }),
      )
      .start();
    // The tween repeats forever, so it has to be stopped explicitly.
    this.addCleanup(() => pullTween.stop());
  }

  /** Shows the name and picture of a side: those of its player, or of its best unit if the side has no player. */
  private showSide(i: number, { teams, result }: BattleVo, best: BattleStatisticsItemVo | undefined): void {
    const avatar = best && BattleUtils.getAvatarCfg(best.heroCode, best.dermaCode);
    const baseInfo = teams[i]?.baseInfo ?? { name: avatar?.name, avatar: avatar?.avatar, level: best?.heroLevel };
    // A side without units is hidden even if it has a player.
    this.node(`Group_${i + 1}`).active = best !== undefined;
    this.component(`player_head_${i + 1}`, PlayerHeadDataComponent).data = { baseInfo };
    this.label(`name_lb_${i + 1}`).string = baseInfo.name ?? '';
    const resultText = RESULT_TEXTS[result][i];
    const label = this.label(`result_lb_${i + 1}`);
    label.string = resultText;
    label.color = resultText === '胜利' ? 0xffe14a : 0xc9d6f2;
  }

  /**
   * Shows the best units of both sides in a tug-of-war. The unit whose side has won the fight also wins the tug-of-war.
   */
  private showTugOfWar([attacker, defender]: readonly string[], isWon: boolean): void {
    const tugOfWar = this.node('tug');
    tugOfWar.active = attacker !== '' && defender !== '';
    // The layout puts the puller on the left. If the right side wins, mirroring the whole node
    // moves the puller to the right, together with the rope.
    tugOfWar.scaleX = isWon ? 1 : -1;
    const [winner, loser] = isWon ? [attacker, defender] : [defender, attacker];
    for (const [name, model, poseName] of [
      ['puller', winner, ROLE_POSE.PULL_ROPE],
      ['pulled', loser, ROLE_POSE.PULLED_BY_ROPE],
    ]) {
      const character = this.component(name, RoleSpine);
      character.replace(ResPathUtils.getCharacterPath(model));
      loopPoses(character, poseName);
    }
  }
}

/**
 * Returns an empty string if the unit or its avatar is missing; `showTugOfWar` takes that as the
 * sign to hide the scene.
 */
const modelOf = (unit: BattleStatisticsItemVo | undefined): string =>
  unit ? (BattleUtils.getAvatarCfg(unit.heroCode, unit.dermaCode)?.model ?? '') : '';
