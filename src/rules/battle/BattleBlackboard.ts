/*
 * Keeps the state of one fight and passes each change on to the screen behind `bridge`. `bind`
 * fills it with units, then the behaviour tree moves and animates them through the setters, and
 * `executeRes` applies results. Setters for known units first change the unit's data and then tell
 * the bridge which part to update, so the data is complete enough for `attachScreen` to hand it to
 * another screen in mid-fight. Team totals are derived from the units and are rebuilt whenever
 * lives may have changed.
 */
import { Json } from '#extension/collection/Json';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleResVo } from '#proxy/BattleDefProto';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { Blackboard } from '../behaviorTree/Blackboard';
import { RandomStream } from '../RandomStream';
import { BattleEntityType, BattleUpdateFlowFlag as Flag } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';
import { BattleUtils } from './BattleUtils';
import type { BattleCustomParamsVo, BattleVo } from './BattleVo';
import type { BattleData, BattleEffect, BattleInterlude, BattleTeamInfo, IBattleBridge } from './IBattleBridge';
import { applyResult, showFakeHit, updateUnit } from './results';

/**
 * Receives reports from the scene about hits that have landed. Implemented by the simulation, if the client simulates
 * the fight.
 */
export interface AiListener {
  /**
   * Called before `onExecuteRes` for the same result, and only if a text was stored under the
   * effect's id.
   */
  onSetMulDamageInfo(effectId: number, weights: unknown): void;
  onExecuteRes(result: BattleResVo): void;
}

/** Current state of a fight: positions, life and buffs of all units. Each result of the fight changes this state. */
export class BattleBlackboard extends Blackboard {
  aiListener: AiListener | undefined;
  timeScale = 1;
  /**
   * A single object that is changed in place and sent to the screen as a whole by `setBattleRound`
   * and `attachScreen`.
   */
  private readonly data: BattleData = {
    battleType: EBattleType_Battle_Enum.EBattleTypeTest,
    round: 0,
    maxRound: 0,
    params: undefined,
  };
  /**
   * Units by entity id. The order in which they were bound decides which hero gives a team its
   * `firstCode`.
   */
  private readonly entities = new Map<number, BattleEntityData>();
  /**
   * The index is the camp minus 1: camp 1 is at index 0 and camp 2 at index 1.
   */
  private readonly teams: readonly [BattleTeamInfo, BattleTeamInfo] = [createTeamInfo(), createTeamInfo()];

  /** `onWillFinish` is called when the behaviour tree reaches the end of a recorded fight. */
  constructor(
    private bridge: IBattleBridge,
    override readonly onWillFinish: () => void,
  ) {
    super();
  }

  get isSeen(): boolean {
    return this.bridge.isSeen;
  }

  /** Removes all units from the data. The screen keeps showing them. */
  override clear(): void {
    super.clear();
    this.battleUUID = '';
    this.aiListener = undefined;
    this.timeScale = 1;
    this.entities.clear();
    // The two team objects stay the same and only their fields are reset, including `baseInfo`.
    for (const team of this.teams) Object.assign(team, createTeamInfo());
  }

  /** Starts a fight with the given units. */
  bind(
    { uuid, battleType, teams, rounds, maxRound }: BattleVo,
    units: readonly BattleEntityData[],
    params?: BattleCustomParamsVo,
  ): void {
    // Must come first, because it empties the units and the uuid that are set below. It also drops
    // `aiListener`, so a listener has to be set after `bind`.
    this.clear();
    this.battleUUID = uuid;
    // The seed depends on nothing but the uuid of the fight.
    this.random = new RandomStream(`${uuid} looks`);
    this.data.battleType = battleType;
    // A `maxRound` of 0 means that the number of recorded rounds counts: 0 with 12 rounds gives
    // 12.
    this.data.maxRound = maxRound || rounds.length;
    this.data.params = params;
    this.teams.forEach((team, i) => {
      team.baseInfo = teams[i]?.baseInfo;
    });
    for (const unit of units) this.entities.set(unit.entityId, unit);
    // This also sends `data` to the screen, so the battle type, the last round and the parameters
    // must be set by now.
    this.setBattleRound(0);
    this.bridge.updateEntities(units);
    // The totals are summed from the units, so the map has to be filled before.
    this.updateTeamsHpInfo();
  }

  /** Switches to another screen, even during a fight. The new screen receives the complete current state. */
  attachScreen(bridge: IBattleBridge): void {
    this.bridge = bridge;
    bridge.updateData(this.data);
    bridge.updateEntities([...this.entities.values()]);
    // Speed has its own call on the bridge and no update flag, so it is repeated here for the new
    // screen. Units with speed 0 are left out.
    for (const { entityId, moveSpeed } of this.entities.values())
      if (moveSpeed) bridge.setMoveSpeed(entityId, moveSpeed);
    bridge.updateTeam(this.teams);
  }

  override playBattleStart(): void {
    this.bridge.playBattleStart();
  }

  override playBattleEnd(isWon: boolean): void {
    this.bridge.playBattleEnd(isWon);
  }

  override setBattleRound(round: number): void {
    this.data.round = round;
    this.bridge.updateData(this.data);
  }

  getBattleRound(): number {
    return this.data.round;
  }

  override getTimeScale(): number {
    return this.timeScale;
  }

  override setTimeScale(scale: number): void {
    this.timeScale = scale;
  }

  override getSceneBgPos(out?: Vec3): Vec3 | undefined {
    return this.bridge.getSceneBgPos(out);
  }

  override setScenePos(position: Vec3): void {
    this.bridge.setScenePos(position);
  }

  override playInterlude(interlude: BattleInterlude, done: () => void): void {
    this.bridge.playInterlude(interlude, done);
  }

  override announceAttack(entityId: number, targets: readonly number[]): number {
    return this.bridge.announceAttack(entityId, targets);
  }

  getEntityData(entityId: number): BattleEntityData | undefined {
    return this.entities.get(entityId);
  }

  /** Returns the position of a unit. If the unit doesn't exist, returns the default position of its slot. */
  override getEntityPos(entityId: number, out?: Vec3): Vec3 {
    const entity = this.entities.get(entityId);
    return entity ? PosUtils.Ins.impl(entity.pos, out) : BattleUtils.GetPosByID(entityId, this.data.battleType, out);
  }

  /**
   * Falls back to the place of the slot in the same way as `getEntityPos`, so callers always get a
   * position.
   */
  override getEntityInitPos(entityId: number, out?: Vec3): Vec3 {
    const entity = this.entities.get(entityId);
    return entity
      ? PosUtils.Ins.impl(entity.initPos, out)
      : BattleUtils.GetPosByID(entityId, this.data.battleType, out);
  }

  override getFigureSize(entityId: number): number {
    // An unknown unit counts as normal size, so callers can multiply by the result without a
    // check.
    return this.entities.get(entityId)?.modelScale ?? 1;
  }

  override getEnitiyScale(entityId: number): number {
    return this.entities.get(entityId)?.scale ?? 1;
  }

  override setEntityPos(entityId: number, position: Vec3): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    // Writes into the unit's own vector, because `pos` is readonly and can't be replaced.
    PosUtils.Ins.impl(position, entity.pos);
    updateUnit(entity, Flag.POSITION, this.bridge);
  }

  override setEntityDirection(entityId: number, direction: number): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.direction = direction;
    // There is no flag for the direction alone; it is updated together with the position.
    updateUnit(entity, Flag.POSITION, this.bridge);
  }

  override setEntityVisible(entityId: number, isVisible: boolean): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.visible = isVisible;
    updateUnit(entity, Flag.VISIBLE, this.bridge);
  }

  setEntityEnable(entityId: number, isEnabled: boolean): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.enable = isEnabled;
    updateUnit(entity, Flag.UI_INFO, this.bridge);
  }

  override setEntityOpatity(entityId: number, opacity: number): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.opacity = opacity;
    updateUnit(entity, Flag.COLOR, this.bridge);
  }

  override setEntityMoveSpeed(entityId: number, speed: number): void {
    const entity = this.entities.get(entityId);
    // The speed is kept in the unit for screens that are attached later. The current screen is
    // told even if the unit is unknown here.
    if (entity) entity.moveSpeed = speed;
    this.bridge.setMoveSpeed(entityId, speed);
  }

  override playAction(entityId: number, action: string, loop = 1, force = false, mix = 0): void {
    this.bridge.playAction(entityId, action, loop, force, mix);
  }

  override addEffect(effect: BattleEffect): number {
    return this.bridge.addEffect(effect);
  }

  override yellSkill(entityId: number, skillId: number, seconds: number): void {
    const entity = this.entities.get(entityId);
    // The bridge needs the unit itself and not its id, so nothing is shown for an unknown unit.
    if (entity) this.bridge.yellSkill(entity, skillId, seconds);
  }

  override setEffectPos(effect: number, position: Vec3): void {
    this.bridge.setEffectPos(effect, position);
  }

  override playSound(name: string): void {
    this.bridge.playSound(name);
  }

  override shakeCamera(seconds: number, amplitude: number, count: number, fading: number): void {
    this.bridge.shakeCamera(seconds, amplitude, count, fading);
  }

  /** Applies a result to the state of the fight. Each result is applied only once. */
  override executeRes(result: BattleResVo): void {
    // Results of another fight can still arrive after `bind`, and the uuid keeps them out. The
    // mark is on the result object, so the object counts once no matter who passes it in.
    if (result.battleUUID !== this.battleUUID || result.isExecuted) return;
    result.isExecuted = true;
    // While the client simulates, the listener gets such a result and the state is not changed
    // here. Without a listener, as in a recorded fight, the result goes on below and is applied
    // like the others.
    if (result.isEventRes && this.aiListener) {
      const text = this.readStringData(String(result.effectId));
      if (text) this.aiListener.onSetMulDamageInfo(result.effectId, Json.parse(text));
      this.aiListener.onExecuteRes(result);
      return;
    }
    const entity = this.entities.get(result.entityId);
    if (!entity) return;
    if (result.isSham) showFakeHit(entity, result.baseResVo, this.bridge);
    else applyResult(entity, result, this.bridge);
    this.updateTeamsHpInfo();
  }

  /**
   * Corrects the life of each unit at the end of the fight. The shown life can be wrong, because hits can land in a
   * different order than they were simulated.
   */
  setLives(lives: Iterable<readonly [entityId: number, life: number]>): void {
    for (const [entityId, life] of lives) {
      const entity = this.entities.get(entityId);
      // Units that already show the right life are skipped, so they cause no update.
      if (!entity || entity.life === life) continue;
      // Has to be read before `isDead` is overwritten, so that a unit that already lies dead
      // doesn't die again. A unit shown with 40 life that really has 0 dies now; a unit shown dead
      // that really has 120 is alive again.
      const isDying = life <= 0 && !entity.isDead;
      entity.life = life;
      entity.isDead = life <= 0;
      updateUnit(entity, Flag.UI_INFO, this.bridge);
      if (isDying) this.bridge.playDying(entity);
    }
    this.updateTeamsHpInfo();
  }

  private updateTeamsHpInfo(): void {
    // The sums start from 0 each time instead of being adjusted, so errors can't add up over a
    // fight.
    for (const team of this.teams) team.firstCode = team.sumHp = team.sumMaxHp = 0;
    for (const { camp, entityType, code, life, lifeMax } of this.entities.values()) {
      const team = this.teams[camp - 1];
      // Only heroes of the two camps count towards the totals; torches and leaders don't.
      if (!team || entityType !== BattleEntityType.HERO) continue;
      // Keeps the first code that isn't 0, in the order of the map.
      team.firstCode ||= code;
      team.sumHp += life;
      team.sumMaxHp += lifeMax;
    }
    this.bridge.updateTeam(this.teams);
  }
}

/**
 * Returns a new object on each call, so the two teams never share their sums.
 */
function createTeamInfo(): BattleTeamInfo {
  return { baseInfo: undefined, firstCode: 0, sumHp: 0, sumMaxHp: 0 };
}
