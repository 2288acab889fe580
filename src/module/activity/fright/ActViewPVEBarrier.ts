import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { heroCodeOf } from '#config/tables/creep';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { GameSprite } from '#extension/component/GameSprite';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { helpHandler } from '../../common/help/helpHandler';
import { heroLoaderOf, heroModelPathOf } from '../../common/hero/heroDisplay';
import { PlayerModule } from '../../player/PlayerModule';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityProxy } from '../common/ActivityProxy';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { curCycleConfig, type FrightStep } from './curCycleConfig';
import { type FrightCode, FrightModule } from './FrightModule';

const ui = (name: string): string => `activity/ui/27/${name}`;
/** Distance in pixels that the sheet flies up when a boss is beaten. */
const SHEET_LIFT = 420;
const [TALL_BOSS_SCALE, SHORT_BOSS_SCALE] = [0.95, 1.5];

/** Challenge with ten bosses in a row, each hidden under a bed sheet. */
@RefClass
export class ActViewPVEBarrier extends ActivityBaseView<Code.HalloweenBattle> {
  override readonly skinName = 'activity/prefabs/views/ActViewPVEBarrier';
  override isOpaque = true;
  /** Number of the boss that is shown. */
  private shownBossNumber = 0;

  private get curCycleConfig(): FrightStep[] {
    return curCycleConfig(this.code as FrightCode);
  }

  override initRunData(...args: Parameters<ActivityBaseView['initRunData']>): void {
    super.initRunData(...args);
    this.shownBossNumber = 0;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', helpHandler({ moduleId: getActivityModuleId(this.code) }));
    this.onTap('btn_reward', this._onRewardDetailBtnHandler);
    this.onTap('btn_challenge', this._onChallengeBarrierBtnHandler);
    this.onTap('btn_gp', () => JumpMgr.Ins.jumpTo('HeroFormationView'));
    // Requests the data, because the server doesn't choose the bosses before the first request.
    ActivityProxy.Ins.GetCommonActivityInfoRequest({ code: this.code });
  }

  override updateView(): void {
    const { currentId = 1 } = this.data ?? {};
    this.decorateTimer(this.label('lb_time'));
    this.label('lb_gp').string = NumberFormatUtils.formatNumStyle1(PlayerModule.Ins.playerInfo?.fightCap ?? 0);
    if (this.shownBossNumber && currentId > this.shownBossNumber) this.liftSheet(() => this.showBoss(currentId));
    else this.showBoss(currentId);
    this.shownBossNumber = currentId;
  }

  _onChallengeBarrierBtnHandler(): void {
    const { currentId = 1 } = this.data ?? {};
    if (currentId > this.curCycleConfig.length) PopMgr.Ins.show('惊魂挑战已通关');
    else if (!FrightModule.Ins.isFighting)
      ActivityModule.Ins.doCommonOperation({ code: this.code }, this.lockButton('btn_challenge'));
  }

  _onRewardDetailBtnHandler(): void {
    UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName: 'FrightChallengeRewards' });
  }

  /** Shows a boss. After the last one is beaten, it stays visible without its sheet. */
  private showBoss(currentId: number): void {
    const steps = this.curCycleConfig;
    const step = steps[currentId - 1] ?? steps.at(-1);
    const areAllBeaten = currentId > steps.length;
    this.node('killFlag').active = step !== undefined && areAllBeaten;
    this.node('sheet').active = !areAllBeaten || !step;
    this.label('lb_layers').string = `${Math.min(currentId, steps.length)}/${steps.length}`;
    this.node('lanterns').children.forEach((lantern, i) => {
      const state = i + 1 < currentId ? 'beaten' : i + 1 === currentId ? 'present' : 'asleep';
      lantern.getComponent(GameSprite)!.source = ui(`lantern_${state}`);
      lantern.scale = state === 'present' ? 1.3 : 1;
    });
    if (!step) return;
    const [code, level] = step.boss;
    const hero = { code: heroCodeOf(code) };
    const model = this.component('model', RoleSpine);
    model.setLoadCompletedHandle(() => scaleUnderSheet(model));
    model.source = heroModelPathOf(hero);
    scaleUnderSheet(model);
    this.label('lb_boss_name').string = heroLoaderOf(hero).name;
    this.label('lb_boss_level').string = `Lv.${level}`;
    this.component('rewardList', ListView).dataProvider = step.rewards.map(toRecord);
  }

  /** Lifts the sheet from the beaten boss, calls `showNext`, and lowers the sheet over the next boss. */
  private liftSheet(showNext: () => void): void {
    const sheet = this.node('sheet');
    const { y } = sheet;
    tween(sheet)
      .to(0.35, { y: y + SHEET_LIFT, opacity: 0 }, { easing: 'outQuad' })
      .delay(0.9)
      .call(showNext)
      .to(0.4, { y, opacity: 255 }, { easing: 'inQuad' })
      .start();
  }
}

/**
 * Scales a boss so that a little of it is visible under the sheet. Models with a "head" bone stand on two legs, so they
 * need the scale for tall bosses.
 */
function scaleUnderSheet(model: RoleSpine): void {
  const size = model.findBone('head') ? TALL_BOSS_SCALE : SHORT_BOSS_SCALE;
  model.node.setScale(-size, size);
}
