import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { TimerComponent } from '#component/widget/TimerComponent';
import { getNextWave } from '#config/challenges/canyon';
import { CanyonLO } from '#config/tables/challenge';
import { CreepLO } from '#config/tables/creep';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { Json } from '#extension/collection/Json';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking, RankingSubType_Ranking_Enum } from '#proxy/RankingProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { getOpeningHours } from '#rules/openingHours';
import { CommonModule } from '../../common/CommonModule';
import { helpHandler } from '../../common/help/helpHandler';
import { priceOf } from '../../common/offer/Offer';
import { RankConfig } from '../../social/rank/RankConfig';
import { type RankList, RankModule } from '../../social/rank/RankModule';
import { getSummonerSkinPath } from '../../summoner/getSummonerSkinPath';
import '../../social/rank/RnakSubViewItem';
import { CanyonEventType, CanyonModule } from '../CanyonModule';
import './CanyonFlood';
import { CanyonWaveLabel } from './CanyonWaveLabel';
import { CANYON_ACTIONS, getClosedMessage, getEntryOffer, isSoldOut } from './canyonActions';

/** Seconds in which the speech bubble fades in or out. */
const FADE_TIME = 0.3;
/** Seconds for which the speech bubble stays visible or hidden. */
const SPEECH_INTERVAL = 4;

/** Main screen of the canyon. Shows the next wave of enemies on a flood wave. */
@RefClass
export class CanyonMainView extends BaseView {
  override readonly skinName = 'canyon/prefabs/view/canyon_main_view';
  override isOpaque = true;
  override readonly hidesMenu = true;

  override addEvents(): void {
    this.onTap('back_btn', () => CommonModule.Ins.leaveMode(this));
    this.onTap('help_btn', helpHandler({ moduleId: Module.Canyon }));
    this.onTap('rank_btn', () =>
      UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName: 'CanyonRank' }),
    );
    this.onTap('btn_add', () => PopMgr.Ins.showReason('购买次数不足，提升VIP等级可以增加次数'));
    for (const button of ['challenge_btn', 'challenge_btn_1']) this.onTap(button, () => this.challenge(button));
    this.listen(CanyonModule.Ins, CanyonEventType.StageInfoUpdate, this._updateInfo);
    this.listen(CanyonModule.Ins, CanyonEventType.SweepRResponse, this._updateRank);
    this.showNotice(NoticeType.Canyon, 'challenge_btn');
  }

  override updateView(): void {
    this.updateModule();
    this._updateInfo();
    this._updateRank();
    this.animateSpeech();
  }

  /** Updates the ranking when the screen becomes visible, because the ranking may have changed during a run. */
  override onVisibleChange(): void {
    if (this.visible) this._updateRank();
  }

  private challenge(button: string): void {
    CANYON_ACTIONS[CanyonModule.Ins.mainAction](this.getButton(button));
  }

  private _updateInfo(): void {
    const { stageInfo, mainAction } = CanyonModule.Ins;
    this.label('buyTimes').string = `进入次数：${stageInfo?.cTimes ?? 0}`;
    this.node('btn_add').active = isSoldOut();
    const isForSale = mainAction === 'buy';
    this.node('challenge_btn').active = !isForSale;
    this.node('challenge_btn_1').active = isForSale;
    const button = this.component('challenge_btn', CommonButtonComponent);
    button.string = mainAction === 'rest' ? getClosedMessage() : '进入闯关';
    button.color = mainAction === 'rest' || mainAction === 'done' ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
    const offer = getEntryOffer();
    if (offer) this.component('challenge_btn_1', ColorCostBtnComponent).price = priceOf(offer);
    const wave = getNextWave(stageInfo);
    this.component('cur_stage_lb', CanyonWaveLabel).string = `第${wave}波`;
    this.showEnemies(wave);
    this.showCountdown();
  }

  /** Shows the enemies of the wave on the water. A boss comes alone. */
  private showEnemies(wave: number): void {
    const creeps = (Json.parse(CanyonLO.get(wave)?.creeps) ?? []).map(([creepId]) => creepId);
    const enemyKinds = [...new Set(creeps)];
    for (const [i, name] of ['surfer2', 'surfer1', 'surfer3'].entries()) {
      const creepId = creeps.length > 1 ? enemyKinds[i % enemyKinds.length] : i === 0 && creeps[0];
      const model = creepId && BattleUtils.getAvatarCfg(CreepLO.get(creepId)?.heroId ?? 0)?.model;
      const enemyModel = this.component(`${name}_model`, RoleSpine);
      enemyModel.node.active = Boolean(model);
      if (model) enemyModel.source = ResPathUtils.getCharacterPath(model);
    }
  }

  private showCountdown(): void {
    const now = TimerManager.Ins.getServerTime();
    const { from, until } = getOpeningHours(Module.Canyon, now) ?? { from: now, until: now };
    this.label('countdown_tip_lb').string = from > now ? '距离开启还剩：' : '距离结束还剩：';
    this.component('time', TimerComponent).setLeftTime((from > now ? from : until) - now);
  }

  private _updateRank(): void {
    const { Zero } = RankingSubType_Ranking_Enum;
    RankModule.Ins.getRankList(Ranking.RankingTypeCanyon, Zero, 0, this.whileShown(this.showRank));
  }

  private showRank({ err, selfRank, ranks }: RankList): void {
    if (err) return;
    const { rank = 0, key } = selfRank ?? {};
    const [{ rankTypeTxt = '', decorateValueFunc } = {}] = RankConfig.CanyonRank ?? [];
    this.label('rank_lb').string = `我的排名：${rank > 0 ? rank : '未上榜'}`;
    this.label('stage_lb').string = `波数：${key ?? '0波'}`;
    this.component('rank_list', ScrollerListComponent).dataProvider = Array.from(ranks ?? [], (rankData) => {
      return { rankData, keyString: rankTypeTxt, decorateValueFunc };
    });
  }

  private updateModule(): void {
    this.component('hero_model', RoleSpine).source = getSummonerSkinPath();
  }

  private animateSpeech(): void {
    const bubble = this.node('zhujue_tip_node');
    bubble.opacity = 0;
    const animation = tween(bubble)
      .to(FADE_TIME, { opacity: 255 })
      .delay(SPEECH_INTERVAL)
      .to(FADE_TIME, { opacity: 0 })
      .delay(SPEECH_INTERVAL)
      .repeatForever()
      .start();
    this.addCleanup(() => animation.stop());
  }
}
