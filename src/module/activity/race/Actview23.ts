import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { AudioConfig } from '#define/AudioConfig';
import { nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BagModule, BagModuleEventType } from '../../bag/BagModule';
import { helpHandler } from '../../common/help/helpHandler';
import { openItemSource } from '../../entity/openItemSource';
import { type RankList, RankModule } from '../../social/rank/RankModule';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType as Event } from '../common/ActivityModuleEventType';
import { ActivityProxy } from '../common/ActivityProxy';
import { Actview88UseView, type UseRow } from '../common/list/Actview88UseView';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { getCoalCode, getCoalLoader } from './ActConfigRace';
import { ActView23BgComp } from './ActView23BgComp';
import { ActView23ItemComp } from './ActView23ItemComp';
import { ActView23RankRewardSubView } from './ActView23RankRewardSubView';

const COMPETITOR_NODES = ['runner1', 'runner2', 'runner3'];
/** Seconds between two gusts of wind, and how long one lasts. */
const [GUST_INTERVAL, GUST_TIME] = [12, 3];
const [NORMAL_SPEED, GUST_SPEED] = [36, 150];
/**
 * Seconds that the player's balloon takes to float from the middle to its highest point: normally, and while the burner
 * is on.
 */
const [NORMAL_FLOAT_TIME, BURNER_FLOAT_TIME] = [0.9, 0.4];

/** Daily balloon race. Burning coal moves the player forward. */
@RefClass
export class Actview23 extends ActivityBaseView<Code.ResourceRanking> {
  override readonly skinName = 'activity/prefabs/views/Actview23';
  override code = Code.ResourceRanking as const;
  override isOpaque = true;

  /** Whether the view has just opened. The ranking is requested at that moment, and whenever coal was added. */
  private _isFirstEnter = true;
  private _oneRoundHandle_23 = 0;
  /** The player's rank and metres at the last update. */
  private lastResult: { readonly rank: number; readonly key: number } | undefined;
  /** Seconds until midnight. */
  private secondsLeft = DAY;

  private get ownBalloon(): ActView23ItemComp {
    return this.component('downPart', ActView23ItemComp);
  }

  override initRunData(...args: Parameters<ActivityBaseView['initRunData']>): void {
    super.initRunData(...args);
    this._isFirstEnter = true;
    this.lastResult = undefined;
    this.secondsLeft = DAY;
  }

  override addEvents(): void {
    super.addEvents();
    const module = ActivityModule.Ins;
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', helpHandler({ moduleId: getActivityModuleId(this.code) }));
    this.onTap('btn_rank_person', this.openRanking);
    this.onTap('btn_rank_guild', () => UIMgr.Ins.open(ActView23RankRewardSubView, UILayerType.View));
    this.onTap('ColorBtn', this.addCoal);
    this.onTap('btn_Touch', this.addCoal);
    this.onTap('btn_coal', this.showCoalSources);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.showCoal));
    this.listen(module, Event.ON_OPE_CB, (_, [[request]]) => {
      if (request.code === Code.NationalExchange) this.speedUp();
    });
    // Restores the default currencies in the bar when the view closes.
    this.addCleanup(() => module.dispatchEvent(Event.CHANGECOST, 0));
  }

  override updateView(): void {
    this.node('uiSpine_1').active = false;
    ActivityModule.Ins.dispatchEvent(Event.CHANGECOST, this.code);
    this.showCoal();
    this.stopTimer();
    this._oneRoundHandle_23 = this.runEvery(GUST_INTERVAL, this.startGust);
    if (!this._isFirstEnter) return;
    this._isFirstEnter = false;
    this.runEvery(1, this.updateCountdown);
    this.updateCountdown();
    this.requestRanking();
  }

  /** Stops `timer`, or the timer of the gusts if none is given. */
  override stopTimer(timer = this._oneRoundHandle_23): void {
    super.stopTimer(timer);
  }

  set setFloatTime(seconds: number) {
    this.ownBalloon.setFloatTime = seconds;
  }

  /** Data for the dialog in which the player uses coal. */
  getDataList(): UseRow[] {
    const coal = [Entity.EEntityTypeItem, getCoalCode() ?? 0, 1] as const;
    return [
      {
        activityCode: Code.NationalExchange,
        key: 0,
        max: 99_999,
        rewards: [coal],
        ext: [coal],
        btn_buyText: '使用',
        tittleText: '加能量',
        showResourseBar: true,
        showAdd10: true,
      },
    ];
  }

  private addCoal(): void {
    if (getCoalLoader()?.hasNum) UIMgr.Ins.open(Actview88UseView, UILayerType.View, this.getDataList()[0]);
    else this.showCoalSources();
  }

  private showCoalSources(): void {
    const coal = getCoalLoader();
    if (coal) openItemSource(coal);
  }

  private showCoal(): void {
    const coal = getCoalLoader();
    this.sprite('coal_icon').replace(coal?.icon ?? '');
    this.label('lb_coal').string = `${coal?.hasNum ?? 0}`;
    this.node('coal_dot').active = (coal?.hasNum ?? 0) > 0;
  }

  private openRanking(): void {
    UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName: 'RankingTypeActivity23' });
  }

  private requestRanking(): void {
    ActivityProxy.Ins.GetCommonActivityInfoRequest({ code: this.code }, [{ code: this.code }]);
    const show = this.whileShown(this.showCompetitors);
    RankModule.Ins.getRankList(Ranking.RankingTypeActivity23Player, Code.ResourceRanking, 0, show);
  }

  /** Updates the countdown, and requests the new race after midnight. */
  private updateCountdown(): void {
    const now = TimerManager.Ins.getServerTime();
    const secondsLeft = nextDay(now) - now;
    this.label('lb_time').string = formatClock(secondsLeft);
    if (secondsLeft > this.secondsLeft) this.requestRanking();
    this.secondsLeft = secondsLeft;
  }

  private showCompetitors({ ranks, selfRank }: RankList): void {
    const id = selfRank?.playerBaseInfo?.playerId;
    const competitors = [...(ranks ?? [])].filter(({ playerBaseInfo }) => playerBaseInfo?.playerId !== id);
    for (const [i, name] of COMPETITOR_NODES.entries())
      this.component(name, ActView23ItemComp).data = { rankData: competitors[i] };
    this.ownBalloon.data = { rankData: selfRank ?? {} };
    const { rank = 0, key = 0 } = selfRank ?? {};
    const previousResult = this.lastResult ?? { rank, key };
    const overtaken = previousResult.rank && rank ? previousResult.rank - rank : 0;
    this.lastResult = { rank, key };
    if (overtaken > 0) this.showProgressMessage(`超过了${overtaken}个对手！`);
    else if (key > previousResult.key) this.showProgressMessage(`飞了${key - previousResult.key}米！`);
  }

  private showProgressMessage(text: string): void {
    const message = this.node('textNode');
    this.label('lb_text').string = text;
    Object.assign(message, { active: true, scale: 0.3 });
    tween(message)
      .to(0.2, { scale: 1 }, { easing: 'outBack' })
      .delay(1.8)
      .call(() => {
        message.active = false;
      })
      .start();
    for (const name of COMPETITOR_NODES) this.component(name, ActView23ItemComp).tiltHead();
  }

  /** After coal was added, shows the burner and moves the landscape faster. */
  private speedUp(): void {
    AudioMgr.Ins.playSound(AudioConfig.Burner);
    this.node('uiSpine_1').active = true;
    this.setFloatTime = BURNER_FLOAT_TIME;
    this.startGust();
    this.runLater(GUST_TIME, () => {
      this.node('uiSpine_1').active = false;
      this.setFloatTime = NORMAL_FLOAT_TIME;
    });
    this.requestRanking();
  }

  private startGust(): void {
    this.setSpeed(GUST_SPEED);
    this.runLater(GUST_TIME, () => this.setSpeed(NORMAL_SPEED));
  }

  private setSpeed(speed: number): void {
    for (const name of ['bg_1', 'bg_2']) this.component(name, ActView23BgComp).speed = speed;
  }
}
