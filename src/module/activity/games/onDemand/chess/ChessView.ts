import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { ROLE_ACTION, ROLE_POSE } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type Clearing, ELIMINATION_TIME, Elimination, type GridPoint, ROWS } from '#rules/games/elimination';
import { loopPoses } from '../../../../battle/result/ResultTeam';
import { ActView337DamageComp } from '../frame/ActView337DamageComp';
import { GameView } from '../frame/GameView';
import { ChessModule, type ChessScene } from './ChessModule';
import { Hose } from './Hose';

/** Damage at which the boss bursts. */
const BURST_DAMAGE = 80_000;
/** Ratio by which the boss has grown when it bursts. */
const MAX_GROWTH = 0.24;
/** Seconds from the end of the game to the result if the boss bursts. */
const BURST_RESULT_DELAY = 2.1;
/** Seconds from the end of the game to the result if the boss doesn't burst. */
const RESULT_DELAY = 0.8;
/** Seconds in which the hose reaches a group of toys. */
const HOSE_REACH_TIME = 0.14;
/** Minimum number of toys in a large group. */
const MIN_LARGE_GROUP = 5;

/** Animations that play when a group arrives in the boss's stomach, by node name. */
const IMPACT_ANIMATIONS = { gulp: 'ui_wsjnanguajizhong_1', big_gulp: 'ui_wsjnanguajizhong_2' } as const;

/** Matching game: the player taps groups of equal toys, and a boss swallows them through a hose. */
@RefClass
export class ChessView extends GameView implements ChessScene {
  override readonly skinName = 'activity/prefabs/views/chess/ChessView';
  override code = Code.Elimination;
  protected override readonly scoreName = '总伤害';
  private game = Elimination.start('');
  /** Clearings that haven't been animated yet. All of them were caused by the last tap. */
  private readonly pendingClearings: Clearing[] = [];
  private chainIndex = 0;
  private isClearing = false;
  /** Effect to play when the first toy of the current group arrives in the stomach. */
  private pendingImpact: keyof typeof IMPACT_ANIMATIONS | null = null;
  /** Seconds until the game ends, or null while no game runs. */
  private _gameEndTimeOut: number | null = null;

  private get hose(): Hose {
    return this.component('hose', Hose);
  }

  private get boss(): GameSpine {
    return this.component('boss', GameSpine);
  }

  private get spectators(): RoleSpine[] {
    return ['fan_left', 'fan_right'].map((name) => this.component(name, RoleSpine));
  }

  override init(root: Node): void {
    super.init(root);
    const module = ChessModule.Ins;
    module.setItemPrefab(this.node('ChessItem_ccc'));
    module.setBaseStoreNode(this.node('ChessSet'));
    for (const spectator of this.spectators) {
      loopPoses(spectator, ROLE_POSE.EMPTY_PAWS);
      spectator.setCompleteListener(({ name }) => name === ROLE_ACTION.QZ && spectator.play(ROLE_ACTION.DJ, true));
    }
    this.boss.setCompleteListener(({ name }) => name === 'tun' && this.boss.play('daiji', true));
  }

  override addEvents(): void {
    super.addEvents();
    const touch = this.node('touch');
    this.listen(touch, TouchEvent.Start, this.onTouchMove);
    this.listen(touch, TouchEvent.Move, this.onTouchMove);
    this.listen(touch, TouchEvent.Cancel, () => ChessModule.Ins.highlight([]));
    this.listen(touch, TouchEvent.End, this.onTouchEnd);
  }

  override updateView(): void {
    super.updateView();
    // Fills the board before the game starts, because the board is also visible behind the start page.
    this.resetBoard('');
  }

  protected override onGameStart(seed: string): void {
    this.resetBoard(seed);
    this.showCounters();
  }

  protected override advance(seconds: number): void {
    if (this._gameEndTimeOut === null) return;
    this._gameEndTimeOut = Math.max(0, this._gameEndTimeOut - seconds);
    this.showCounters();
    if (this.hasNoMovesLeft && this.isSettled) this.finishGame();
  }

  protected override stopGame(): void {
    super.stopGame();
    this.pendingClearings.length = 0;
    this.component('damageLayer', ActView337DamageComp).clear();
  }

  onToySwallowed(): void {
    AudioMgr.Ins.playSound(AudioConfig.Tap);
    this.hose.swallow(this.tweenGroup, () => {
      this.boss.play('tun', false, true);
      if (this.pendingImpact)
        this.component(this.pendingImpact, GameSpine).play(IMPACT_ANIMATIONS[this.pendingImpact], false, true);
      this.pendingImpact = null;
    });
  }

  /** Starts the next clearing of the chain after a delay, or moves the hose back if the chain has ended. */
  onToysSettled(): void {
    this.isClearing = this.pendingClearings.length > 0;
    if (this.isClearing) this.runAfter(ChessModule.DelayUseSkillTime[this.chainIndex - 1], () => this.clearNext());
    else this.hose.moveMouthTo(undefined, 0.5, this.tweenGroup);
  }

  private resetBoard(seed: string): void {
    const module = ChessModule.Ins;
    this.game = Elimination.start(seed);
    this._gameEndTimeOut = ELIMINATION_TIME;
    this.pendingClearings.length = 0;
    this.isClearing = false;
    module.setChessView(this);
    module.setBaseScore(0);
    module.StartList = this.game.board;
    module.Start();
    this.hose.reset();
    this.boss.clearTracks();
    this.boss.play('daiji', true, true);
    this.boss.node.scale = this.bossScale;
  }

  private get bossScale(): number {
    return 1.05 * (1 + (MAX_GROWTH * Math.min(BURST_DAMAGE, ChessModule.Ins.getEndNum())) / BURST_DAMAGE);
  }

  /** Whether no time or no taps are left. */
  private get hasNoMovesLeft(): boolean {
    return !this._gameEndTimeOut || this.game.tapsLeft === 0;
  }

  private get isSettled(): boolean {
    return !this.isClearing && ChessModule.Ins.IsHitValid();
  }

  private get canHit(): boolean {
    return this._is_gaming && !this.tweenGroup.paused && !this.hasNoMovesLeft && this.isSettled;
  }

  private fieldAtTouch({ x, y }: Touch): GridPoint | undefined {
    return ChessModule.Ins.fieldAt(this.node('ChessSet').toLocal(x, y));
  }

  /** Highlights the group that a tap would clear. */
  private onTouchMove(touch: Touch): void {
    const field = this.fieldAtTouch(touch);
    ChessModule.Ins.highlight(this.canHit && field ? ChessModule.Ins.groupAt(field) : []);
  }

  private onTouchEnd(touch: Touch): void {
    const field = this.fieldAtTouch(touch);
    ChessModule.Ins.highlight([]);
    if (!field || !this.canHit) return;
    this.pendingClearings.push(...this.game.tap(field.x * ROWS + field.y));
    this.chainIndex = 0;
    this.isClearing = true;
    this.clearNext();
  }

  private clearNext(): void {
    const module = ChessModule.Ins;
    const nextClearing = this.pendingClearings.shift()!;
    const { toys, damage } = nextClearing;
    const isSuper = module.IsSuperSkill(this.chainIndex);
    const { x, y } = module.centerOf(toys);
    const hoseMouth = { x, y: y + 96 };
    module.highlight(toys, this.chainIndex);
    this.chainIndex++;
    // Adds the position of the board, because `hoseMouth` is measured from the board's centre.
    this.hose.moveMouthTo({ x, y: hoseMouth.y + this.node('rug').y }, HOSE_REACH_TIME, this.tweenGroup);
    this.runAfter(isSuper ? 2 * HOSE_REACH_TIME : HOSE_REACH_TIME, () => {
      module.eliminate(nextClearing, hoseMouth);
      this.showDamage(damage, toys.length);
    });
  }

  private showDamage(damage: number, count: number): void {
    const isLarge = count >= MIN_LARGE_GROUP;
    this.pendingImpact = isLarge ? 'big_gulp' : 'gulp';
    this.showScore(ChessModule.Ins.getEndNum());
    const size = Math.min(1.25, 0.62 + count * 0.07);
    this.component('damageLayer', ActView337DamageComp).showNumber(`-${damage}`, 190, 356, size, this.tweenGroup);
    tween(this.boss.node).to(0.3, { scale: this.bossScale }, { easing: 'outBack' }).start(this.tweenGroup);
    if (!isLarge) return;
    AudioMgr.Ins.playSound(AudioConfig.CriticalHit);
    for (const spectator of this.spectators) spectator.play(ROLE_ACTION.QZ, false, true);
  }

  private showCounters(): void {
    this.label('newTime').string = `${Math.ceil(this._gameEndTimeOut ?? 0)}秒`;
    this.label('hitLb').string = `${this.game.tapsLeft}次后结束`;
  }

  private stopTimeOut(): void {
    this._gameEndTimeOut = null;
  }

  /** Ends the game. The boss bursts if the damage is high enough. */
  private finishGame(): void {
    const damage = ChessModule.Ins.getEndNum();
    const hasBurst = damage >= BURST_DAMAGE;
    const { taps } = this.game;
    this.stopTimeOut();
    if (hasBurst) {
      this.boss.play('bao', false, true);
      this.runAfter(0.9, () => AudioMgr.Ins.playSound(AudioConfig.BigBark));
    }
    this.end(damage, { taps }, hasBurst ? BURST_RESULT_DELAY : RESULT_DELAY);
  }
}
