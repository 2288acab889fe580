/*
 * Runs the dice board: it sends throws and lap claims to the server and shows the answers as a
 * walk round the board. `updateView` draws everything from the stored data, while
 * `commonOperationHandle` turns the steps of an answer into one long tween of throws, walks and
 * arrival effects. The two meet in `_curPosIndex`, the cell on the screen, which is where a walk
 * starts and which moves on with each cell reached. Touches are blocked when the walk starts and
 * released when the view is no longer busy.
 */
import { BaseItem } from '#component/item/BaseItem';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { Toggle } from '#engine/form/Toggle';
import { type Tween, tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';
import { GameSprite } from '#extension/component/GameSprite';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BOARD_STONES, getCurrentLapPrize, toBoardPosition } from '#rules/activities/dice';
import { CommonModule } from '../../common/CommonModule';
import { CommonModuleEventType } from '../../common/CommonModuleEventType';
import { helpHandler } from '../../common/help/helpHandler';
import { watchAmount } from '../../entity/entityStores';
import { ownedAmount } from '../../entity/ownedAmount';
import { getSummonerSkinPath } from '../../summoner/getSummonerSkinPath';
import { ActivityModule } from '../common/ActivityModule';
import type { ActivityAnswer } from '../common/ActivityModuleEventType';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { parseAnswerInfo } from '../common/parseAnswerInfo';
import { showItemSources } from '../common/showItemSources';
import { Act343RewardEntity } from './Act343RewardEntity';
import { Act343RoleEntity } from './Act343RoleEntity';
import { DicePond } from './DicePond';

/** Factor for the walking speed when the player has chosen to skip animations. */
const SKIP_SPEED_FACTOR = 3;
const FINISH_ANIMATION = 'ui_shengxingchenggong_01';
/**
 * Seconds for which the walk pauses while the finish effect plays.
 */
const FINISH_TIME = 0.7;

/**
 * Wraps round the board, so callers may pass a cell past the last one; the cell after the last is
 * the first.
 */
const cellPosition = (cell: number) => toBoardPosition(BOARD_STONES[cell % BOARD_STONES.length][0]);

/** Board game in which the player's figure walks round a park. A die decides how many cells it walks. */
@RefClass
export class ActView343 extends ActivityBaseView<Code.DiceBoard> {
  override readonly skinName = 'activity/prefabs/views/Act343/ActView343';
  override isOpaque = true;
  override code = Code.DiceBoard;

  /**
   * Cell on which the player's figure stands on the screen. The server already stores the cell at the end of the walk.
   */
  private _curPosIndex = 0;

  private get role(): Act343RoleEntity {
    return this.component('role_show_layer', Act343RoleEntity);
  }

  private rewardAt(cell: number): Act343RewardEntity {
    return this.component(`reward${cell}`, Act343RewardEntity);
  }

  /**
   * Price of one throw as type, code and amount, or undefined while the activity has no config.
   */
  private get cost(): EntityTriple | undefined {
    return this.info?.config?.[1][0];
  }

  /**
   * Read while the tween is being built, so changing the toggle during a walk affects only the
   * next one.
   */
  private get isSkippingAnimations(): boolean {
    return this.component('toggle_skip', Toggle).isChecked;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('preview_btn', this.showLapRewards);
    this.onTap('use_one_btn', () => this.roll(1, 'use_one_btn'));
    this.onTap('use_ten_btn', () => this.roll(10, 'use_ten_btn'));
    this.onTap('help_btn', helpHandler({ moduleId: getActivityModuleId(this.code) }));
    this.onTap('conver_btn', () => ActivityModule.Ins.openViewByCode(Code.FestivalExchangeShop));
    this.onTap('get_reward_btn', this.claimLapReward);
    // Does nothing without a price, because there is no item whose sources could be shown.
    this.onTap('has_num_node', () => this.cost && showItemSources(this.cost));
    // Without a price the watch is set on zeros, and `updateDice` then returns early.
    const [type, code] = this.cost ?? [0, 0];
    // Keeps the number of dice current when it changes outside this view, and ends the watch with
    // the view.
    this.addCleanup(watchAmount(type, code, () => this.updateDice()));
    this.role.resPath = getSummonerSkinPath();
  }

  override updateView(): void {
    // Without data the figure stands on the first cell.
    const { id = 0 } = this.data ?? {};
    this.updateRewards();
    this.updateLap();
    this.updateDice();
    // Puts the figure straight on the server's cell, which also corrects the screen if no walk was
    // played.
    this.placeMarshal(id);
    this.decorateTimer(this.label('lb_time'));
    this.node('market').active = ActivityModule.Ins.isOpen(Code.FestivalExchangeShop);
  }

  override onBusyChange(isBusy: boolean): void {
    // Counterpart of the block set before a walk. Without it the player could no longer touch
    // anything after the first throw.
    if (!isBusy) this.blockTouch(false);
  }

  /**
   * Plays the throws and the walk. If the model of the player's figure hasn't loaded, the rewards are shown at once.
   */
  override commonOperationHandle(_type: unknown, [, answer]: [unknown, ActivityAnswer]): void {
    const { steps = [] } = parseAnswerInfo<Code.DiceBoard>(answer);
    // Returns before touches are blocked, so a missing model doesn't lock the screen.
    if (!this.role.isModelLoaded) return;
    this.skipRewardAnimations();
    this.blockTouch(true);
    // The walk is built here from the cell still shown on the screen, before anything moves.
    this.playRewardAnimation(answer, this.createWalkAnimation(steps));
  }

  private roll(times: number, button: string): void {
    const { cost } = this;
    // The busy check keeps a second tap from sending another throw while one is under way.
    if (!cost || this.isBusy) return;
    // The price is per throw: at 2 dice each, ten throws need 20, and with 19 the player gets only
    // the message.
    if (ownedAmount(cost) < times * cost[2]) PopMgr.Ins.showReason('道具不足');
    else this.operate({ times }, button);
  }

  /** Returns the animation of all throws, each followed by the walk and the effect of its last cell. */
  private createWalkAnimation(steps: readonly number[]): Tween {
    const animation = tween(this.node('start_point'));
    // A local copy is needed because the whole tween is built in advance, while `_curPosIndex`
    // changes only as it plays. Otherwise each walk would start from the same cell.
    let cell = this._curPosIndex;
    steps.forEach((step, i) => {
      const isLast = i === steps.length - 1;
      // The throw is chained before its walk, so the die comes to rest first. When animations are
      // skipped, the walks follow one another directly.
      if (!this.isSkippingAnimations) animation.chain(this.component('pond', DicePond).throwDie(step));
      animation.chain(this.createWalk(cell, step));
      // On a board of 20 cells, a throw of 4 from cell 18 ends on 22 % 20 = 2.
      cell = (cell + step) % BOARD_STONES.length;
      // With animations skipped, the last throw has no effect and the tween ends with its walk.
      // Earlier throws keep theirs.
      if (!isLast || !this.isSkippingAnimations) this.addArrivalEffect(animation, cell);
    });
    return animation;
  }

  private createWalk(from: number, steps: number): Tween {
    // Starts with the next cell, not the current one: from 5 with 3 steps the points are cells 6,
    // 7 and 8. `cellPosition` does the wrapping.
    const points = Array.from({ length: steps }, (_, i) => cellPosition(from + i + 1));
    const speed = Act343RoleEntity.MoveSpeed * (this.isSkippingAnimations ? SKIP_SPEED_FACTOR : 1);
    // `i` counts from 0, hence the 1 added. The remainder is needed here because the cell is
    // stored and compared with the indices of the stones.
    return this.role.walk(points, speed, (i) => this.setCurrentCell((from + i + 1) % BOARD_STONES.length));
  }

  /**
   * Adds the effect of the cell where a throw ends. The first cell celebrates a finished lap; buildings play their
   * animation.
   */
  private addArrivalEffect(animation: Tween, cell: number): void {
    // Applies only when a throw ends exactly on the first cell, not when the figure passes it. The
    // delay holds back the next throw until the effect has been seen.
    if (cell === 0) animation.call(() => this.playFinishEffect()).delay(FINISH_TIME);
    else if (this.rewardAt(cell).isBuild)
      animation.call(() => this.rewardAt(cell).playBuildEff()).delay(Act343RewardEntity.ArrivalTime);
  }

  private playFinishEffect(): void {
    const spine = this.component('destination_eff', GameSpine);
    // Stays active after playing; `placeMarshal` hides it at the next update of the view.
    spine.node.active = true;
    spine.play(FINISH_ANIMATION, false, true);
  }

  /** Stores the cell of the player's figure, and shows paw prints on all cells of the lap up to this cell. */
  private setCurrentCell(cell: number): void {
    this._curPosIndex = cell;
    this.node('stones').children.forEach((stone, i) => {
      // The first stone keeps its own picture. On reaching cell 0 no other index is small enough,
      // so all prints vanish and the new lap starts plain.
      if (i > 0) stone.getComponent(GameSprite)!.replace(`activity/ui/343/${i <= cell ? 'walked' : 'plain'}`);
    });
  }

  private placeMarshal(cell: number): void {
    this.setCurrentCell(cell);
    // The following cell is passed so that the figure faces the way it will walk.
    this.role.standAt(cellPosition(cell), cellPosition(cell + 1));
    this.node('destination_eff').active = false;
  }

  private updateRewards(): void {
    for (const [cell, rewards, building] of this.info?.config?.[0] ?? []) {
      // The picture is passed on only if there are several rewards. A single reward is shown as an
      // item even when the config names a building.
      this.rewardAt(cell).show({ rewardList: rewards.map(toRecord), buildImgRes: rewards.length > 1 ? building : '' });
    }
  }

  private updateLap(): void {
    const { data, info } = this;
    if (!data || !info?.config) return;
    // The same rule picks the lap prize for the notice dot, this display and the claim, so the
    // three agree.
    const { needed, rewards, status } = getCurrentLapPrize(info.config[3], data);
    const [isClaimable, isTaken] = [status === REWARD_STATUS.AVAILABLE, status === REWARD_STATUS.RECEIVED];
    this.label('cur_round_lb').string = `第${data.round}圈`;
    this.label('reward_desc_lb').string = `达到${needed}圈可获得`;
    this.label('pro_lb').string = isTaken ? '已完成' : `${data.round}/${needed}`;
    // A prize already taken fills the bar, because the round serves as its own maximum: 12 of 12
    // instead of 12 of 10.
    this.component('round_pro_bar', commonProgressBar).init(data.round, isTaken ? data.round : needed);
    this.component('reward_item', BaseItem).data = toRecord(rewards[0]);
    this.component('reward_item', GrayEffect).enabled = isTaken;
    this.node('getImg').active = isTaken;
    // Exactly one of the two buttons is visible: the claim when the prize is available, otherwise
    // the preview.
    this.node('preview_btn').active = !isClaimable;
    this.node('get_reward_btn').active = isClaimable;
  }

  private updateDice(): void {
    const { cost } = this;
    if (!cost) return;
    const owned = ownedAmount(cost);
    this.label('has_num_lb').string = NumberFormatUtils.formatNumStyle1(owned);
    // The dot appears only when the player can pay for ten throws, not for a single one.
    this.node('roll_dot').active = owned >= 10 * cost[2];
  }

  private claimLapReward(): void {
    const { data, info } = this;
    if (!data || !info?.config || this.isBusy) return;
    // Sends the number of laps the prize needs, not the player's current round, which may already
    // be higher.
    this.claim({ round: getCurrentLapPrize(info.config[3], data).needed }, 'get_reward_btn');
  }

  private showLapRewards(): void {
    UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName: 'Act343RoundRewards' });
  }

  private blockTouch(isBlocked: boolean): void {
    // The text goes along with the event in both cases, blocking and releasing.
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.BlockTouchEvent, isBlocked, '当前正在行进中，不可操作');
  }
}
