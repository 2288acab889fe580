/*
 * Holds the units of one fight and lets results land on them. `bind` sets up the units and teams,
 * the tree then drives them through the overridden methods, and `executeRes` sends each result one
 * of three ways: to the simulation, to `executeShamRes` or to `land`. Changes to a unit's data go
 * through `redraw`, which collects update flags and calls the bridge. Calls without data of their
 * own, such as sounds and effects, are passed straight on. After lives change, the team totals are
 * computed again.
 */
import { BuffResLO } from '#config/tables/skill';
import { Json } from '#extension/collection/Json';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleBaseResVo, BattleResVo } from '#proxy/BattleDefProto';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { RandomStream } from '../RandomStream';
import { Blackboard } from '../tree/Blackboard';
import { BattleEntityType, BattleUpdateFlowFlag as Flag } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';
import { BattleUtils } from './BattleUtils';
import type { BattleVo } from './BattleVo';
import type { BattleEffect, BattleInterlude, BattleTeamInfo, IBattleBridge } from './IBattleBridge';

/** The simulation, where one decides the fight. */
export interface AiListener {
  /**
   * Receives the parsed weights of an effect before `onExecuteRes` gets the result that needs
   * them.
   */
  onSetMulDamageInfo(effectId: number, weights: unknown): void;
  onExecuteRes(result: BattleResVo): void;
}

/** The field of a fight: where everybody stands, how they are, and what each result does to them. */
export class BattleBoard extends Blackboard {
  /**
   * As long as this is set, results with `isEventRes` go to it and don't change units here.
   */
  aiListener: AiListener | undefined;
  timeScale = 1;
  /**
   * Changed in place; the bridge gets this same object with each new round.
   */
  private readonly data = { battleType: EBattleType_Battle_Enum.EBattleTypeTest, round: 0 };
  private readonly entities = new Map<number, BattleEntityData>();
  /**
   * Ordered by camp, so that a unit of camp 2 belongs to the team at index 1.
   */
  private readonly teams: readonly [BattleTeamInfo, BattleTeamInfo] = [newTeam(), newTeam()];

  /** `onWillFinish` hears when the tree has come to the end of a report. */
  constructor(
    readonly bridge: IBattleBridge,
    override readonly onWillFinish: () => void,
  ) {
    super();
  }

  /** Begins a fight. */
  bind({ uuid, battleType, teams }: BattleVo, units: readonly BattleEntityData[]): void {
    this.clear();
    // `executeRes` compares results with this uuid, so from here on results of an earlier fight
    // are ignored.
    this.battleUUID = uuid;
    this.random = new RandomStream(`${uuid} looks`);
    this.data.battleType = battleType;
    this.teams.forEach((team, i) => {
      // A side without an entry in `teams` gets `undefined`, which also removes the info of the
      // fight before.
      team.baseInfo = teams[i]?.baseInfo;
    });
    this.entities.clear();
    // If two units have the same entity id, the later one replaces the earlier one.
    for (const unit of units) this.entities.set(unit.entityId, unit);
    this.bridge.updateEntities(units);
    // Sends the battle type along with round 0, so the type has to be set before.
    this.setBattleRound(0);
    // Needs the filled map, because the sums come from the units in it.
    this.updateTeamsHpInfo();
  }

  override playBattleStart(): void {
    this.bridge.playBattleStart();
  }

  override playBattleEnd(): void {
    this.bridge.playBattleEnd();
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

  getEntityData(entityId: number): BattleEntityData | undefined {
    return this.entities.get(entityId);
  }

  /** Who isn't here would stand on the place of its slot. */
  override getEntityPos(entityId: number, out?: Vec3): Vec3 {
    // The fallback depends on the battle type as well as on the id, so it is right only after
    // `bind`.
    const entity = this.entities.get(entityId);
    return entity ? PosUtils.Ins.impl(entity.pos, out) : BattleUtils.GetPosByID(entityId, this.data.battleType, out);
  }

  override getEntityInitPos(entityId: number, out?: Vec3): Vec3 {
    const entity = this.entities.get(entityId);
    return entity
      ? PosUtils.Ins.impl(entity.initPos, out)
      : BattleUtils.GetPosByID(entityId, this.data.battleType, out);
  }

  override getEnitiyScale(entityId: number): number {
    return this.entities.get(entityId)?.scale ?? 1;
  }

  override setEntityPos(entityId: number, position: Vec3): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    // The target is the unit's own vector, which stays the same object for as long as the unit
    // exists.
    PosUtils.Ins.impl(position, entity.pos);
    this.redraw(entity, Flag.POSITION);
  }

  override setEntityDirection(entityId: number, direction: number): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.direction = direction;
    // Direction shares the flag of the position.
    this.redraw(entity, Flag.POSITION);
  }

  override setEntityVisible(entityId: number, isVisible: boolean): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.visible = isVisible;
    this.redraw(entity, Flag.VISIBLE);
  }

  setEntityEnable(entityId: number, isEnabled: boolean): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    entity.enable = isEnabled;
    // Being enabled belongs to the unit's info display, so it needs no new model.
    this.redraw(entity, Flag.UI_INFO);
  }

  override setEntityMoveSpeed(entityId: number, speed: number): void {
    // Only the bridge learns the speed; the unit's data is not changed.
    this.bridge.setMoveSpeed(entityId, speed);
  }

  override playAction(entityId: number, action: string, loop = 1, force = false, mix = 0): void {
    this.bridge.playAction(entityId, action, loop, force, mix);
  }

  override addEffect(effect: BattleEffect): number {
    return this.bridge.addEffect(effect);
  }

  override setEffectPos(effect: number, position: Vec3): void {
    this.bridge.setEffectPos(effect, position);
  }

  override playSound(name: string): void {
    this.bridge.playSound(name);
  }

  override shakeCamera(x: number, y: number, time: number, times: number): void {
    this.bridge.shakeCamera(x, y, time, times);
  }

  /** Lets a result land; each does so once. */
  override executeRes(result: BattleResVo): void {
    if (result.battleUUID !== this.battleUUID || result.isExecuted) return;
    // Marked before anything else happens, so a listener that passes the same result in again
    // while handling it has no effect.
    result.isExecuted = true;
    if (result.isEventRes && this.aiListener) {
      const text = this.readStringData(String(result.effectId));
      // The text is optional. Without it the simulation still gets the result, but no weights.
      if (text) this.aiListener.onSetMulDamageInfo(result.effectId, Json.parse(text));
      this.aiListener.onExecuteRes(result);
    } else if (result.isSham) this.executeShamRes(result.baseResVo);
    else this.land(result);
  }

  /** The lives that a fight really ended with: blows can land in another order than they were struck. */
  setLives(lives: Iterable<readonly [entityId: number, life: number]>): void {
    for (const [entityId, life] of lives) {
      const entity = this.entities.get(entityId);
      if (!entity || entity.life === life) continue;
      // Compares with the old `isDead`, so it must stand before the assignments. With life 0 and a
      // living unit it is true and the death is played once; for a unit that was already dead it
      // is false.
      const isDying = life <= 0 && !entity.isDead;
      entity.life = life;
      entity.isDead = life <= 0;
      this.redraw(entity, Flag.UI_INFO);
      if (isDying) this.bridge.playDying(entity);
    }
    this.updateTeamsHpInfo();
  }

  /**
   * Applies a real result in a fixed order: state first, then buffs, the update of the unit and
   * the teams, the numbers, and at last one animation at most.
   */
  private land({ baseResVo: base, idxID }: BattleResVo): void {
    const entity = this.entities.get(base.entityId);
    if (!entity) return;
    // Remembered for the end of the method, where a change of `isDead` alone is reason enough for
    // an animation.
    const wasDead = entity.isDead;
    if (idxID >= entity._resIndex) {
      entity.life = base.life;
      entity.anger = base.anger;
    }
    // Must be computed before the shield is overwritten. From 300 to 120 it is -180, which is
    // shown below as a number of its own; a shield that grows shows none.
    const shieldChange = base.shield - entity.shield;
    entity.shield = base.shield;
    entity._resIndex = idxID;
    const position = this.getEntityPos(base.entityId);
    const account = this.showAccount(base, position);
    this.changeBuffs(entity, base, position);
    // Death counts even if the result is older than the last one applied, since the check of
    // `idxID` above covers only life and anger.
    if (base.life <= 0) {
      entity.life = base.life;
      entity.isDead = true;
    }
    this.redraw(entity, Flag.UI_INFO | Flag.BUFF);
    this.updateTeamsHpInfo();
    // A value of 0 still shows if there is a status. The last argument is the buff type in
    // `showAccount`, and a direct hit passes 0.
    if (base.value !== 0 || base.status !== 0)
      this.bridge.addDamage(base.entityId, position, base.value, base.status, 0);
    if (shieldChange < 0) this.bridge.addDamage(base.entityId, position, shieldChange, 0, 0);
    // The vector goes back to the pool here, so nothing below may use `position`.
    PosUtils.Ins.recover(position);
    // Stops if neither the hit nor the buffs took life and the unit didn't die. Damage from buffs
    // alone passes this check but plays no hit: with value 0 and an account of -60, the unit dies
    // if its life is 0, and otherwise only the number is seen.
    if (base.value >= 0 && account >= 0 && entity.isDead === wasDead) return;
    if (entity.isDead) this.bridge.playDying(entity);
    else if (base.value < 0) this.bridge.playHit(entity);
  }

  /** Gives what the buffs did altogether. */
  private showAccount({ entityId, buffAccount }: BattleBaseResVo, position: Vec3): number {
    // Losses are negative, so -60 and -20 give -80. Without any account the sum is 0, which the
    // caller treats as no loss.
    let sum = 0;
    for (const { type = 0, value = 0 } of buffAccount ?? []) {
      sum += value;
      this.bridge.addDamage(entityId, position, value, 0, type);
    }
    return sum;
  }

  private changeBuffs(entity: BattleEntityData, { buffAdd, buffRemove }: BattleBaseResVo, position: Vec3): void {
    for (const { type = 0, xId = 0 } of buffAdd ?? []) {
      const config = BuffResLO.get(type);
      // The buff is kept even if the tables have no entry for its type, so it can still be removed
      // by its id.
      entity.buffs.add({ xId, config });
      // The thousands of the type choose the kind of message: type 1203 would give 1, and type 203
      // gives 0.
      if (config?.jumpName) this.bridge.addJumpMsg(config.jumpName, position, Math.floor(config.type / 1000));
    }
    // Runs after the additions, and each id takes off one buff, the first that matches.
    for (const xId of buffRemove ?? []) entity.buffs.removeAt(entity.buffs.getIndexByFunc((buff) => buff.xId === xId));
  }

  /** A tap after the fight was decided never kills. */
  private executeShamRes({ entityId, value, status }: BattleBaseResVo): void {
    const entity = this.entities.get(entityId);
    if (!entity) return;
    if (value < 0) {
      // Takes a 5000th of the maximum, rounded up, but at most half of the current life. With life
      // 10, a maximum of 500 costs 1, and a maximum of 100000 costs 5 instead of 20. Life thus
      // stays above 0 and can become a fraction.
      entity.life -= Math.min(Math.ceil(entity.lifeMax / 5000), entity.life / 2);
      this.redraw(entity, Flag.UI_INFO);
      this.updateTeamsHpInfo();
    }
    if (value !== 0 || status !== 0) {
      const position = this.getEntityPos(entityId);
      this.bridge.addDamage(entityId, position, value, status, 0);
      PosUtils.Ins.recover(position);
    }
    // Forced, so that each tap is meant to show even while another action is playing.
    if (value < 0) this.playAction(entityId, 'hit', 1, true);
  }

  private redraw(entity: BattleEntityData, flags: number): void {
    // Flags are added to those already waiting, so two changes before the next drawing don't hide
    // each other. Nothing in this class resets them.
    entity.updateFlag |= flags;
    this.bridge.updateEntity(entity);
  }

  private updateTeamsHpInfo(): void {
    // Both teams are emptied first, because the loop below only adds.
    for (const team of this.teams) team.sumHp = team.sumMaxHp = 0;
    for (const { camp, entityType, life, lifeMax } of this.entities.values()) {
      const team = this.teams[camp - 1];
      // Camps other than 1 and 2 have no team, and units that aren't heroes don't count for the
      // life of a side.
      if (!team || entityType !== BattleEntityType.HERO) continue;
      team.sumHp += life;
      team.sumMaxHp += lifeMax;
    }
    this.bridge.updateTeam(this.teams);
  }
}

/**
 * Makes a separate object for each side, since the sums are changed in place.
 */
function newTeam(): BattleTeamInfo {
  return { baseInfo: undefined, sumHp: 0, sumMaxHp: 0 };
}
