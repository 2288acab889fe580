import type { Vec3 } from '#extension/pool/PosUtils';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { BattleEffect, BattleInterlude } from '../battle/IBattleBridge';
import { RandomStream } from '../RandomStream';
import type { IStoryStage } from '../story/IStoryStage';
import type { BaseBtNodeParser } from './BaseBtNodeParser';

/**
 * Everything that a behaviour tree can do with the scene on which it plays. Each scene overrides the methods that it
 * supports; all other methods do nothing. Callers must return the positions that they get to the pool `PosUtils`.
 */
export abstract class Blackboard {
  battleUUID = '';
  /** Runs a parser in parallel to the tree. */
  addSyncRun: (parser: BaseBtNodeParser) => void = () => {};
  /** The stage on which a story is played; undefined in fights. */
  readonly stage: IStoryStage | undefined;
  /** Random numbers for visual details that can be different each time. */
  random = new RandomStream('');
  private readonly texts = new Map<string, string>();

  getTimeScale(): number {
    return 1;
  }

  writeStringData(key: string, text: string): void {
    this.texts.set(key, text);
  }

  readStringData(key: string): string {
    return this.texts.get(key) ?? '';
  }

  clear(): void {
    this.texts.clear();
  }

  getEntityPos(_entityId: number, _out?: Vec3): Vec3 | undefined {
    return undefined;
  }

  getEntityInitPos(_entityId: number, _out?: Vec3): Vec3 | undefined {
    return undefined;
  }

  /** Relative size of the entity's figure. */
  getFigureSize(_entityId: number): number {
    return 1;
  }

  getEnitiyScale(_entityId: number): number {
    return 1;
  }

  setEntityPos(_entityId: number, _position: Vec3): void {}

  /** Makes the entity walk if the speed is 1, and stand still if it is 0. */
  setEntityMoveSpeed(_entityId: number, _speed: number): void {}

  setEntityDirection(_entityId: number, _direction: number): void {}

  setEntityVisible(_entityId: number, _isVisible: boolean): void {}

  setEntityOpatity(_entityId: number, _opacity: number): void {}

  onEnitityBeiginAction(_entityId: number): void {}

  onEnitityEndAction(_entityId: number): void {}

  setBattleRound(_round: number): void {}

  playBattleStart(): void {}

  playBattleEnd(_isWon: boolean): void {}

  playCameraAnimation(_name: string): void {}

  /** Called when the tree has reached the end of the fight. */
  onWillFinish(): void {}

  setTimeScale(_scale: number): void {}

  getSceneBgPos(_out?: Vec3): Vec3 | undefined {
    return undefined;
  }

  setScenePos(_position: Vec3): void {}

  /** Interrupts the fight to show something else, for example a story. The tree waits until `done` is called. */
  playInterlude(_interlude: BattleInterlude, done: () => void): void {
    done();
  }

  /**
   * Warns that a unit is about to land critical hits on these targets. Returns the duration of the warning in seconds.
   */
  announceAttack(_entityId: number, _targets: readonly number[]): number {
    return 0;
  }

  focusEntites(_entityIds: readonly number[]): void {}

  executeRes(_result: BattleResVo): void {}

  playAction(_entityId: number, _action: string, _loop = 1, _force = false, _mix = 0): void {}

  /** Shows an effect. Returns the id with which the effect can be moved, or 0 if nothing is shown. */
  addEffect(_effect: BattleEffect): number {
    return 0;
  }

  /** Shows the name of a skill for some seconds, scaled by the speed of the scene. */
  yellSkill(_entityId: number, _skillId: number, _seconds: number): void {}

  setEffectPos(_effect: number, _position: Vec3): void {}

  playSound(_name: string): void {}

  shakeCamera(_seconds: number, _amplitude: number, _count: number, _fading: number): void {}

  /** Opens the curtain of a story. Calls `done` when everything on the stage is visible. */
  startPlay(done: () => void): void {
    done();
  }

  /** Ends all behaviour trees that play in the scene. */
  skip(): void {}

  /**
   * Shows what a character says until the player has read it. Calls `answer` with the id of the answer that the player
   * has chosen, or with 0 if there are no answers.
   */
  showDialogue(_line: number, _answers: readonly number[], _action: string, answer: (line: number) => void): void {
    answer(0);
  }

  setFullBlackOpacity(_from: number, _to: number, _seconds: number): void {}

  setBlackOpacity(_from: number, _to: number, _seconds: number): void {}

  setChapterNameOpacity(_line: number, _to: number, _seconds: number): void {}
}
