import { HangUpTurretLO } from '#config/tables/stage';
import type { List } from '#extension/collection/List';
import type { BattleActionVo, BattleResVo } from '#proxy/BattleDefProto';
import { EAttrType_Battle_Enum as Attr, EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { BaseBtNodeParser } from '../behaviorTree/BaseBtNodeParser';
import { BehaviorTreePlayer } from '../behaviorTree/BehaviorTreePlayer';
import { type BtNodeVo, createParser } from '../behaviorTree/defineNodeType';
import { wait } from '../behaviorTree/nodes/wait';
import { BattleSimulation } from './ai/BattleSimulation';
import { getTorchSkills } from './ai/torch';
import type { BattleAgency } from './BattleAgency';
import { BattleBlackboard } from './BattleBlackboard';
import { AI_TORCH_ENTITY_ID, BATTLE_DEFAULT_TIME_SCALE, BattleEntityType, BattleUserCmdType } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';
import { BattleUserCmdMgr } from './BattleUserCmdMgr';
import type { BattleCustomParamsVo, BattleVo } from './BattleVo';
import { buildAction, buildEndParser, buildEnter } from './builders';
import { applyHeroLook, setInitialPosition, toEntities } from './entities';
import type { IBattleBridge } from './IBattleBridge';
import { placeBeforeEntrance } from './nodes/entrance';
import { ReportLoader } from './ReportLoader';
import { writeAction, writeRound } from './report';

/** Maximum number of the player's taps that cause an attack within 1.2 seconds if the torch has no turret. */
const TAPS_WITHOUT_TURRET = 10;

/**
 * Seconds between the last hit and the result. During this time, the player sees the defeated units and their loot.
 * Features can change the delay with `delayEnd`.
 */
const RESULT_DELAY = 1.5;

/** Plays fights on a scene. A fight is either a finished recording, or simulated while it is played. */
export class BattlePlayback implements BattleAgency {
  readonly blackboard: BattleBlackboard;
  readonly tree: BehaviorTreePlayer;
  private simulation: BattleSimulation | undefined;
  /** The running fight; undefined once it has ended, so that later taps aren't recorded. */
  private record: BattleVo | undefined;
  private report: ReportLoader | undefined;
  /** Whether the behaviour tree has received the last action. */
  private hasAllActions = false;
  /** Whether the last hit has landed. */
  private hasLastHitLanded = false;
  private resultDelay = RESULT_DELAY;
  private isSkipping = false;
  /** The action that the simulation waits for. */
  private lastAction: BaseBtNodeParser | undefined;

  /**
   * `onOver` is called when the last hit has landed, `onEnd` when the whole fight was shown and the result can follow.
   */
  constructor(
    bridge: IBattleBridge,
    private readonly onEnd: (record: BattleVo) => void,
    private readonly onOver: (record: BattleVo) => void = () => {},
  ) {
    this.blackboard = new BattleBlackboard(bridge, () => this.onWillFinish());
    this.tree = new BehaviorTreePlayer(this.blackboard);
  }

  get battleUUID(): string {
    return this.blackboard.battleUUID;
  }

  start(record: BattleVo, params?: BattleCustomParamsVo): void {
    this.clear();
    this.record = record;
    this.resultDelay = RESULT_DELAY + (params?.args?.delayEnd ?? 0);
    const units = unitsOf(record);
    const fighters = units.filter(({ entityType }) => entityType !== BattleEntityType.TORCH);
    placeBeforeEntrance(fighters, params?.enterType);
    this.blackboard.bind(record, units, params);
    this.lastAction = this.playNode(buildEnter(fighters, params));
    if (record.aiMode !== undefined) this.playOnAI(record, units);
    else if (record.rounds.length === 0) this.playNode(buildEndParser(1));
    else this.report = new ReportLoader(record, (node, results) => this.playNode(node, results), params?.args?.ext);
  }

  /** Ends the fight without a result. Screens that are attached later show no units. */
  clear(): void {
    this.record = undefined;
    this.simulation = undefined;
    this.report = undefined;
    this.hasAllActions = this.hasLastHitLanded = this.isSkipping = false;
    this.lastAction = undefined;
    this.tree.clear();
    this.blackboard.clear();
  }

  /** Skips to the end of the fight. */
  skip(): void {
    const { record } = this;
    if (!record) return;
    this.isSkipping = true;
    this.report = undefined;
    this.simulation?.finish();
    this.tree.skip();
    if (!this.simulation)
      this.blackboard.setLives(record.entityResults.map(({ entityId = 0, life = 0 }) => [entityId, life]));
    this.hasAllActions = true;
  }

  /** Ends the fight at once if the last hit has already landed. Called when the game is hidden. */
  finishIfDecided(): void {
    if (!this.hasLastHitLanded) return;
    this.tree.clear();
    this.finish();
  }

  update(dt: number): void {
    if (this.simulation) this.processUserCmds(this.simulation);
    this.simulation?.update(dt, this.blackboard.timeScale);
    this.report?.update(dt);
    this.tree.update(dt);
    if (this.lastAction && !this.tree.isPlaying(this.lastAction)) {
      this.lastAction = undefined;
      // Starts the simulation after the first action, in which the units enter. Otherwise, taps could hit units that
      // haven't entered yet.
      this.simulation?.play();
    }
    if (!this.hasAllActions || !this.tree.isDone) return;
    if (!this.hasLastHitLanded) this.handleLastHit();
    if (this.tree.isDone) this.finish();
  }

  startOneRound(round: number): void {
    if (this.record) writeRound(this.record.rounds, round);
    this.blackboard.setBattleRound(round);
  }

  pushBattleRes(action: BattleActionVo): void {
    if (this.record) writeAction(this.record.rounds, action);
    if (this.isSkipping) return;
    const parser = createParser(buildAction(action), this.blackboard, action.results);
    // Plays a quick attack at the same time as the previous action, because the previous attacker may still be
    // returning.
    if (this.lastAction) this.tree.addSyncRun(parser);
    else this.tree.add(parser);
    this.lastAction = parser;
  }

  pushBattleCmdRes(action: BattleActionVo): void {
    if (this.record) writeAction(this.record.rounds, action);
    if (this.isSkipping) return;
    // Assigns all hits to the current fight, because fake hits have no fight id.
    for (const result of action.results) result.battleUUID = this.battleUUID;
    this.tree.addSyncRun(createParser(buildAction(action), this.blackboard, action.results));
  }

  endEndRound(): void {}

  waitClient(): boolean {
    return this.lastAction !== undefined && !this.isSkipping;
  }

  onWillFinish(): void {
    this.hasAllActions = true;
  }

  private playOnAI({ uuid, aiMode, maxRound, rounds }: BattleVo, units: readonly BattleEntityData[]): void {
    // Removes the rounds of the last playback, because the fight is simulated again each time it is played.
    rounds.clear();
    this.simulation = new BattleSimulation(this, units, { uuid, aiMode, maxRound });
    for (const { entityId, code } of units) if (entityId === AI_TORCH_ENTITY_ID) this.updateTorchInfo(code, entityId);
    this.blackboard.aiListener = this.simulation;
  }

  private processUserCmds(simulation: BattleSimulation): void {
    for (const { type, args } of BattleUserCmdMgr.Ins.getCmdList()) {
      if (type === BattleUserCmdType.TORCH_ATTACK) simulation.attack(args.pos);
      else {
        const { entityID, attack, ...state } = args;
        simulation.resetEntityInitAttr(entityID, Attr.Atk, attack);
        // Updates the data that the torch's model shows.
        Object.assign(this.blackboard.getEntityData(entityID) ?? {}, state);
        this.updateTorchInfo(state.code, entityID);
      }
    }
    BattleUserCmdMgr.Ins.clear();
  }

  private updateTorchInfo(code: number, entityId: number): void {
    const turret = HangUpTurretLO.get(code);
    this.blackboard.setEntityEnable(entityId, turret !== undefined);
    this.blackboard.timeScale = (turret?.speed ?? 100) / 100;
    this.simulation?.setTorchSkills(entityId, getTorchSkills(turret));
    this.simulation?.autoAttack(turret !== undefined);
    this.simulation?.setTorchInterval(BATTLE_DEFAULT_TIME_SCALE / (turret?.frequence || TAPS_WITHOUT_TURRET));
  }

  /** Handles the end of the fight after the last hit. If the fight is visible, the result follows after a pause. */
  private handleLastHit(): void {
    const { record, simulation } = this;
    this.hasLastHitLanded = true;
    if (!record) return;
    if (simulation) {
      const { result, entites } = simulation.world;
      if (result) record.result = result;
      record.entityLifeResult.clear();
      for (const { id, life } of entites.values()) record.entityLifeResult.add(id, life);
      this.blackboard.setLives(record.entityLifeResult);
    }
    this.blackboard.playBattleEnd(record.result === Result.EBattleResultWin);
    if (this.blackboard.isSeen && !this.isSkipping) this.playNode(wait({ Duration: this.resultDelay }));
    this.onOver(record);
  }

  private finish(): void {
    const { record } = this;
    this.hasAllActions = false;
    this.record = undefined;
    if (record) this.onEnd(record);
  }

  private playNode(node: BtNodeVo, results?: List<BattleResVo>): BaseBtNodeParser {
    const parser = createParser(node, this.blackboard, results);
    this.tree.add(parser);
    return parser;
  }
}

function unitsOf({ teams, aiEntitys, battleType }: BattleVo): BattleEntityData[] {
  const units = toEntities(teams);
  for (const unit of units) {
    setInitialPosition(unit, battleType);
    applyHeroLook(unit, battleType);
  }
  return [...units, ...aiEntitys];
}
