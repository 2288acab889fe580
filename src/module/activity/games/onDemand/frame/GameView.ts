import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { BTN_COLOR } from '#define/Button';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { tween } from '#engine/tween/Tween';
import { TweenGroup } from '#engine/tween/TweenGroup';
import { Json } from '#extension/collection/Json';
import { type IUpdate, UpdateMgr } from '#extension/time/UpdateMgr';
import { UILayerType } from '#extension/view/layers';
import { type GameCode, type GameConfig, gamePrizeOf, START_ARGUMENTS } from '#rules/activities/games';
import { EntityDataParser } from '../../../../entity/EntityDataParser';
import { HangUpModule } from '../../../../hangUp/HangUpModule';
import type {
  ActivityAnswer,
  ActivityEvents,
  ActivityModuleEventType as Event,
} from '../../../common/ActivityModuleEventType';
import { ActivityBaseView } from '../../../common/page/ActivityBaseView';
import { parseAnswerInfo } from '../../../common/parseAnswerInfo';
import { ActView337EndView } from './ActView337EndView';
import type { PrizeRowData } from './FlyTips';
import { GAME_NODE_NAMES, type GameNodeNames } from './gameNodeNames';
import { sendResult } from './sendResult';

/**
 * Base class of all mini-games, with start page, clock, result screen and restart. The game pauses while something
 * covers it or the app is in the background.
 */
export abstract class GameView extends ActivityBaseView<GameCode> implements IUpdate {
  override isOpaque = true;
  /** Caption of the points. */
  protected abstract readonly scoreName: string;
  /** Group that runs all animations of the game, so that they pause together. */
  readonly tweenGroup = new TweenGroup();
  /** True while a game runs, so that pop-ups on the home screen wait until it has ended. */
  override isCelebration = false;
  /** Whether the last game has ended. */
  private _is_send = false;
  /** Score reached in the last game. */
  private points = 0;
  private isHidden = false;
  private endBusy = (): void => {};

  protected get _is_gaming(): boolean {
    return this.isCelebration;
  }

  protected get nodeNames(): GameNodeNames {
    return GAME_NODE_NAMES[this.code as GameCode];
  }

  /** Starts a new game. All random values follow from the seed. */
  protected abstract onGameStart(seed: string): void;

  /** Advances the game by `seconds`. */
  protected abstract advance(seconds: number): void;

  /** Called when the game pauses or continues. */
  protected onPause(_isPaused: boolean): void {}

  override addEvents(): void {
    super.addEvents();
    this.onTap('btnClose', this.close);
    this.onTap(this.nodeNames.start, this.onStart);
    this.listen(engine.events, EngineEvent.Hide, () => this.setHidden(true));
    this.listen(engine.events, EngineEvent.Show, () => this.setHidden(false));
    UpdateMgr.Ins.addUpdateHandler(this);
  }

  override removeEvents(): void {
    super.removeEvents();
    UpdateMgr.Ins.removeUpdateHandler(this);
    this.stopGame();
  }

  /** Redraws the view for new data only if the last game has ended, or if there were no data before. */
  override onDataUpdate(type: Event.DATA_UPDATE, args: ActivityEvents[Event.DATA_UPDATE]): void {
    if (this._is_send || !args[1]) super.onDataUpdate(type, args);
  }

  override updateView(): void {
    this.openViewTaskPart();
  }

  /** Shows the start page with the rules, the prizes and the number of games left. */
  openViewTaskPart(): void {
    const { info, nodeNames } = this;
    this.showGameOrStartPage(false);
    this.label('lb_time').node.active = info !== undefined;
    if (info?.config) {
      const [prizes, , , [title, tip]] = info.config;
      this.label('rule_title').string = title;
      this.label(nodeNames.tip).string = tip;
      this.component(nodeNames.prizeList, ScrollerListComponent).dataProvider = prizes.map(
        ([points]): PrizeRowData => ({ points, rewards: prizeFor(info.config!, points) }),
      );
      this.decorateTimer(this.label('lb_time'));
    }
    this.updateTimes();
  }

  updateTimes(): void {
    const { times = 0, best = 0 } = this.data ?? {};
    const start = this.component(this.nodeNames.start, CommonButtonComponent);
    start.color = times > 0 ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
    start.string = times > 0 ? '开始' : '明天再来';
    this.label(this.nodeNames.times).string = `剩余次数:${times}次`;
    this.label(this.nodeNames.best).string = `最高分数 ${best}`;
  }

  onStart(): void {
    this.operate(START_ARGUMENTS, this.nodeNames.start);
  }

  /** Starts the game with the seed in the server's answer, or with a random seed if the answer contains none. */
  override commonOperationHandle(_type: Event.ON_OPE_CB, [[request], answer]: ActivityEvents[Event.ON_OPE_CB]): void {
    const { operType } = Json.parse<Partial<typeof START_ARGUMENTS>>(request.jsonArgs) ?? {};
    if (operType === START_ARGUMENTS.operType)
      this.startGame(parseAnswerInfo<GameCode>(answer).seed ?? `${Math.random()}`);
    else if (this._is_send) this.showResult(answer);
  }

  onUpdate(seconds: number): void {
    if (!this._is_gaming) return;
    const isPaused = this.isHidden || this.isCovered;
    if (isPaused !== this.tweenGroup.paused) {
      this.tweenGroup.paused = isPaused;
      this.onPause(isPaused);
    }
    if (isPaused) return;
    this.tweenGroup.step(seconds);
    this.advance(seconds);
  }

  /** Calls `callback` after some seconds of game time. */
  protected runAfter(seconds: number, callback: () => void): void {
    tween({}).delay(seconds).call(callback).start(this.tweenGroup);
  }

  protected showScore(score: number): void {
    this.label(this.nodeNames.score).string = `${score}`;
  }

  /** Ends the game with its final result. The result is sent after `seconds`, or earlier if the view closes. */
  protected end(points: number, result: object, seconds: number): void {
    const code = this.code as GameCode;
    this._is_send = true;
    this.points = points;
    const send = () => {
      removeCleanup();
      sendResult(code, result, () => this.openingToken && this.returnToStartPage());
    };
    const removeCleanup = this.addCleanup(send);
    this.runLater(seconds, send);
  }

  /** Stops the game and its animations at any point. */
  protected stopGame(): void {
    this.isCelebration = false;
    this.tweenGroup.stopAll();
    this.endBusy();
  }

  private startGame(seed: string): void {
    if (this._is_gaming) return;
    this.stopGame();
    this.endBusy = this.startBusy();
    this._is_send = false;
    this.tweenGroup.paused = false;
    this.isCelebration = true;
    this.showGameOrStartPage(true);
    this.showScore(0);
    this.onGameStart(seed);
  }

  private showResult(answer: ActivityAnswer): void {
    const { points, scoreName } = this;
    const { config } = this.info ?? {};
    if (config) {
      this.holdReward(answer)(false);
      const paidRewards =
        EntityDataParser.Ins.getRewardFromSClientReward(answer.clientReward)?.rewardList.entites ?? [];
      // The rewards are calculated here if the answer contains none. This happens when a result was sent twice, because
      // the server pays each result only once.
      const rewards = paidRewards.length
        ? Array.from(paidRewards, ({ entity }) => entity)
        : prizeFor(config, points).map(toRecord);
      UIMgr.Ins.open(ActView337EndView, UILayerType.View, {
        points,
        rewards,
        prizes: config[0],
        scoreName,
        getGamesLeft: () => this.data?.times ?? 0,
        playAgain: () => this.onStart(),
      });
    }
    this.returnToStartPage();
  }

  private returnToStartPage(): void {
    this.stopGame();
    this.openViewTaskPart();
  }

  private showGameOrStartPage(isGaming: boolean): void {
    this.node(this.nodeNames.startPage).active = !isGaming;
    this.node(this.nodeNames.gameNode).active = isGaming;
  }

  private setHidden(isHidden: boolean): void {
    this.isHidden = isHidden;
  }

  /** Whether the game is covered by a view or by the reconnection pop-up. */
  private get isCovered(): boolean {
    const { Ins } = UIMgr;
    return Ins.getTopView(UILayerType.View) !== this || Ins.getTopView(UILayerType.Post) !== null;
  }
}

/** Returns the prize for `points` at the player's stage of the campaign. */
const prizeFor = (config: GameConfig, points: number): EntityTriple[] =>
  gamePrizeOf(config, points, HangUpModule.Ins.challengeInfo?.sectionId ?? 1);
