import type { Vec3 } from '#extension/pool/PosUtils';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { BattleEffect, BattleInterlude } from '../battle/IBattleBridge';
import { RandomStream } from '../RandomStream';
import type { IStoryStage } from '../story/IStoryStage';
import type { BaseBtNodeParser } from './BaseBtNodeParser';

/**
 * All that the nodes of a tree know of the scene they play on. Each scene carries out what it understands and leaves the
 * rest as it is here: without effect. A position that comes back belongs to the caller, who returns it to `PosUtils`.
 */
export abstract class Blackboard {
  battleUUID = '';
  /** Takes the parsers that run beside the tree's order. */
  addSyncRun: (parser: BaseBtNodeParser) => void = () => {};
  /** Where the roles of a story act; fights have none. */
  readonly stage: IStoryStage | undefined;
  /** For what may look different each time. */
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

  /** How large the figure of an entity is. */
  getFigureSize(_entityId: number): number {
    return 1;
  }

  getEnitiyScale(_entityId: number): number {
    return 1;
  }

  setEntityPos(_entityId: number, _position: Vec3): void {}

  /** 1 lets it walk, 0 stand. */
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

  /** The tree has come to the end of the fight. */
  onWillFinish(): void {}

  setTimeScale(_scale: number): void {}

  getSceneBgPos(_out?: Vec3): Vec3 | undefined {
    return undefined;
  }

  setScenePos(_position: Vec3): void {}

  /** Shows something that the tree waits for; `done` tells that it is over. */
  playInterlude(_interlude: BattleInterlude, done: () => void): void {
    done();
  }

  /** Shows that a unit is about to strike these hard. Gives the seconds that it takes for that. */
  threaten(_entityId: number, _targets: readonly number[]): number {
    return 0;
  }

  focusEntites(_entityIds: readonly number[]): void {}

  executeRes(_result: BattleResVo): void {}

  playAction(_entityId: number, _action: string, _loop = 1, _force = false, _mix = 0): void {}

  /** Gives the number under which the effect can be moved; 0 when nothing shows. */
  addEffect(_effect: BattleEffect): number {
    return 0;
  }

  /** Shows the name of a skill for so many seconds of tree time. */
  yellSkill(_entityId: number, _skillId: number, _seconds: number): void {}

  setEffectPos(_effect: number, _position: Vec3): void {}

  playSound(_name: string): void {}

  shakeCamera(_seconds: number, _amplitude: number, _count: number, _fading: number): void {}

  /** Opens the curtain of a story; `done` tells that all is there to be seen. */
  startPlay(done: () => void): void {
    done();
  }

  /** Ends all that plays. */
  skip(): void {}

  /** Shows a line until the player has read it. `answer` gets the line that they chose of the answers, 0 without any. */
  showDialogue(_line: number, _answers: readonly number[], _action: string, answer: (line: number) => void): void {
    answer(0);
  }

  setFullBlackOpacity(_from: number, _to: number, _seconds: number): void {}

  setBlackOpacity(_from: number, _to: number, _seconds: number): void {}

  setChapterNameOpacity(_line: number, _to: number, _seconds: number): void {}
}
