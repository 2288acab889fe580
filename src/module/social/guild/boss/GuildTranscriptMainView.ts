import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { getChallengesPerDay, getGuildBossHero } from '#config/guild/boss';
import { GuildTranscriptLO } from '#config/tables/guild';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BattleMgr } from '../../../battle/BattleMgr';
import { CommonTipsDialog } from '../../../common/dialog/CommonTipsDialog';
import { helpHandler } from '../../../common/help/helpHandler';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { heroLoaderOf } from '../../../common/hero/heroDisplay';
import { confirmPurchase } from '../../../common/offer/confirmPurchase';
import { createDailyOffer } from '../../../common/offer/createDailyOffer';
import { type Offer, priceOf } from '../../../common/offer/Offer';
import { BattleFormationComponent } from '../../../formation/teams/BattleFormationComponent';
import { PlayerModule } from '../../../player/PlayerModule';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import './GuildTranscriptRankItem';
import { openBossRewards } from './guildBossRankings';
import { showBossLife } from './showBossLife';

/** Seconds that a beaten boss stays on the screen. */
const DEFEAT_SECONDS = 1.6;

/** The current guild boss, and the damage ranking of the members. */
@RefClass
export class GuildTranscriptMainView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildTranscriptMainView';
  override isOpaque = true;
  /** Id and life of the boss that was shown last. */
  private shownBoss = { id: 0, life: 0 };

  private isShowingDefeat = false;

  override initRunData(): void {
    this.shownBoss = { id: 0, life: 0 };
    this.isShowingDefeat = false;
  }

  override addEvents(): void {
    const type = Battle.EBattleTypeGuildTranscript;
    this.onTap('back_btn', this.close);
    this.onTap('help_btn', helpHandler({ moduleId: Module.GuildTranscript }));
    this.onTap('reward_btn', () => openBossRewards(this.shownBoss.id));
    this.onTap('boss_list_btn', () => UIMgr.Ins.openByName('GuildTranscriptBossListView', UILayerType.View));
    this.onTap('challenge_btn', this._onChallengeBtnTouchEndHandler);
    for (const event of [Event.GuildTranscriptInfoUpdate, Event.GuildTranscriptBossInfoUpdate] as const) {
      this.listen(GuildModule.Ins, event, () => this.runOnNextFrame(this._updateInfo));
    }
    BattleMgr.Ins.onViewShow(type);
    this.addCleanup(() => BattleMgr.Ins.onViewHide(type));
    this.showNotice(NoticeType.GuildBoss, 'challenge_btn');
  }

  override updateView(): void {
    this.component('formation', BattleFormationComponent).moduleId = Module.GuildTranscript;
    this._updateInfo();
  }

  _updateInfo(): void {
    const { killedId = 0 } = GuildModule.Ins.guildTranscriptInfo ?? {};
    this.showButton();
    if (this.isShowingDefeat) return;
    if (this.shownBoss.life > 0 && this.shownBoss.id <= killedId) this.showDefeat();
    else {
      this.showBoss();
      this.showRanks();
    }
  }

  /** Shows that the boss is beaten. The next boss appears after a moment. */
  private showDefeat(): void {
    this.isShowingDefeat = true;
    this.shownBoss.life = 0;
    this.component('model', RoleSpine).playOnceAction(ROLE_ACTION.SW, null, false);
    this.node('boss_killed_img').active = true;
    showBossLife(this, 0, 1);
    this.runLater(DEFEAT_SECONDS, () => {
      this.isShowingDefeat = false;
      this._updateInfo();
    });
  }

  /** Shows the current boss. If all bosses are beaten, shows the last boss as beaten. */
  private showBoss(): void {
    const { Ins } = GuildModule;
    const isBeaten = Ins.isLastBossKilled();
    const row = Ins.getCurBossCfg() ?? GuildTranscriptLO.store.getValueByIndex(GuildTranscriptLO.store.length - 1);
    const { life = 0, lifeMax = 0 } = (!isBeaten && Ins.getAllGuildTranscriptBossInfo().get(row?.id ?? 0)) || {};
    const hero = getGuildBossHero(row);
    const model = this.component('model', HeroDynamicModel);
    if (hero) model.code = hero.code;
    model.node.active = hero !== undefined;
    this.label('boss_name_lb').string = hero ? heroLoaderOf({ code: hero.code }).name : '';
    this.node('boss_killed_img').active = isBeaten;
    showBossLife(this, life, lifeMax);
    // Plays the hit animation if the boss has lost life since the last update.
    if (row?.id === this.shownBoss.id && life < this.shownBoss.life)
      this.component('model', RoleSpine).playOnceAction(ROLE_ACTION.SJ);
    this.shownBoss = { id: row?.id ?? 0, life };
  }

  private showRanks(): void {
    const { killedId = 0 } = GuildModule.Ins.guildTranscriptInfo ?? {};
    const id = GuildModule.Ins.isLastBossKilled() ? killedId : killedId + 1;
    const ranks = Array.from(GuildModule.Ins.getAllGuildTranscriptBossInfo().get(id)?.ranks ?? []);
    this.component('rank_list', ScrollerListComponent).dataProvider = ranks;
    const { playerId, name = '' } = PlayerModule.Ins.playerInfo ?? {};
    const ownRank = ranks.find(({ playerBaseInfo }) => playerBaseInfo?.playerId === playerId);
    this.label('my_rank_lb').string = ownRank ? String(ownRank.rank) : '-';
    this.label('my_name_lb').string = name;
    this.label('my_damage_lb').string = ownRank ? NumberFormatUtils.formatNumStyle1(ownRank.key ?? 0) : '未上榜';
  }

  private showButton(): void {
    const { currentAction } = GuildModule.Ins.bosses;
    const { num = 0, purchasedNum = 0 } = GuildModule.Ins.guildTranscriptInfo ?? {};
    const [freeChallenges, buyableChallenges] = getChallengesPerDay();
    const button = this.component('challenge_btn', ColorCostBtnComponent);
    button.string = `挑战(${Math.max(0, freeChallenges + purchasedNum - num)}/${freeChallenges + buyableChallenges})`;
    button.color = currentAction === 'over' || currentAction === 'spent' ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
    if (currentAction === 'unknown') button.remark = '';
    else if (num > 0) button.remark = purchasedNum > 0 ? '继续挑战' : '免费';
    else if (purchasedNum < buyableChallenges) button.price = priceOf(this.extraChallengeOffer);
    else button.remark = '挑战次数不足';
  }

  _onChallengeBtnTouchEndHandler(): void {
    const { currentAction, isFighting } = GuildModule.Ins.bosses;
    if (isFighting) return;
    if (currentAction === 'unknown') GuildModule.Ins.bosses.reloadOrClear();
    else if (currentAction === 'spent') PopMgr.Ins.showReason('挑战次数不足');
    else if (currentAction === 'buy') this.askToBuy();
    else if (currentAction === 'fight')
      GuildModule.Ins.bosses.challenge({}, GameMgr.Ins.reconnectOnTimeout(this.lockButton('challenge_btn')));
  }

  /** The offer of one more challenge, for players without free ones. */
  private get extraChallengeOffer(): Offer {
    const { bosses, guildTranscriptInfo } = GuildModule.Ins;
    const offer = createDailyOffer({
      moduleId: Module.GuildTranscript,
      maxBuyNum: getChallengesPerDay()[1],
      hasBuyNum: guildTranscriptInfo?.purchasedNum,
      buyFunc: ({ done }, onEnd) => bosses.challenge({ num: 1, done }, onEnd),
    });
    return { ...offer, getCurrent: () => (bosses.currentAction === 'buy' ? this.extraChallengeOffer : undefined) };
  }

  private askToBuy(): void {
    const { CANCEL, CONFIRM } = CommonTipsDialog.BTN_STYLE;
    confirmPurchase(this.extraChallengeOffer, this.getButton('challenge_btn'), {
      costTips: '，进行本次挑战吗？',
      cb: true,
      source: 'GuildTranscriptchallengeBoss',
      btnStyle: { cancel: CANCEL, confirm: CONFIRM },
      clickBtnClose: true,
    });
  }
}
