/*
 * Runs a campaign stage as an endless chain of fights. `restartFight` saves the inputs and begins
 * at the first wave; when a fight ends, `onFightEnd` uses the result to decide which wave follows
 * and with how much life, and then starts it. `waveIndex` and `remainingLives` carry this state
 * from one fight to the next, and `createNextFight` turns it into a record with heroes and
 * enemies. Assets are loaded before each start, because a new wave can bring new units.
 */
import { CreepLO } from '#config/tables/creep';
import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { waveEnemies } from '#config/waveEnemies';
import { RefClass } from '#engine/base/ClassUtils';
import { type EditBox, EditEvent } from '#engine/form/EditBox';
import { Json } from '#extension/collection/Json';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { presentationOf } from '#module/hangUp/rounds';
import {
  EAttrType_Battle_Enum as Attr,
  EBattleResult_Battle_Enum as Result,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { BattleAIMode } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattlePlayback } from '#rules/battle/BattlePlayback';
import { BattleVo } from '#rules/battle/BattleVo';
import { createHeroUnit } from '#rules/battle/fighters';
import { NoBattleBridge } from '#rules/battle/IBattleBridge';
import { FightBench } from './FightBench';
import { BattleAIDebugCacheVo } from './testPageInputs';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleAIDebug: BattleAIDebug;
  }
}

const MAX_HEROES = 5;

/**
 * Test bench in which heroes fight the waves of a campaign stage one after another. All heroes are as strong as new
 * ones, so any of them can be tried on any stage.
 */
@RefClass
export class BattleAIDebug extends FightBench<BattleAIDebugCacheVo> {
  readonly playerCodes!: EditBox;
  readonly playerCodesBtn!: GameButton;
  readonly passID!: EditBox;
  readonly passIDBtn!: GameButton;

  protected readonly inputs = new BattleAIDebugCacheVo();
  protected readonly fight = new BattlePlayback(new NoBattleBridge(), (record) => this.onFightEnd(record));
  /**
   * Counts from 0, while the log and the presentation count from 1.
   */
  private waveIndex = 0;
  /** Remaining life of the heroes after the last wave. Undefined if all have full life. */
  private remainingLives: BattleVo['entityLifeResult'] | undefined;
  /**
   * Isn't reset by a restart, so each record of this bench gets a different `uuid`.
   */
  private fightCount = 0;

  override onEnable(): void {
    this.listen(this.playerCodesBtn, BtnEventType.OnTouchTap, this.restartFight);
    this.listen(this.passIDBtn, BtnEventType.OnTouchTap, this.restartFight);
    for (const { node } of Object.values(this.editBoxes)) this.listen(node, EditEvent.Return, this.restartFight);
  }

  protected override get editBoxes() {
    return { heroes: this.playerCodes, pass: this.passID };
  }

  /** Adds the hero to the team, or removes it. A sixth hero replaces the first. */
  protected override selectHero(code: number): void {
    const codes = this.codes.filter((each) => each !== String(code));
    // An unchanged length means that the hero wasn't in the team, so this tap adds it. Otherwise
    // the filter has already removed it.
    if (codes.length === this.codes.length) codes.push(String(code));
    this.playerCodes.string = codes.slice(-MAX_HEROES).join(' ');
  }

  protected override restartFight(): void {
    this.saveInputs();
    this.waveIndex = 0;
    this.remainingLives = undefined;
    const record = this.createNextFight();
    if (record) this.prepare(record, () => this.startFight(record));
    else this.clearField();
  }

  private get codes(): string[] {
    // Accepts spaces and both kinds of comma. Empty pieces are dropped, so a trailing comma adds
    // no unit and an empty box gives an empty team.
    return this.playerCodes.string.split(/[\s,，]+/).filter((code) => code !== '');
  }

  private startFight(record: BattleVo): void {
    this.fight.start(record, presentationOf(record, Number(this.inputs.pass), this.waveIndex + 1, true));
  }

  private onFightEnd({ result, entityLifeResult }: BattleVo): void {
    const isWon = result === Result.EBattleResultWin;
    // After a defeat, or with `replace` checked, the next fight starts with full life. `waveIndex`
    // grows only after a win, so a lost wave is repeated.
    this.remainingLives = isWon && !this.replace.isChecked ? entityLifeResult : undefined;
    if (isWon) this.waveIndex++;
    const record = this.createNextFight();
    // Loads directly instead of calling `prepare`, which would clear the field between the waves.
    if (record) this.assetLoader.load(record, () => this.startFight(record));
  }

  private createNextFight(): BattleVo | undefined {
    const { pass } = this.inputs;
    const waves = HangUpLO.get(Number(pass))?.round ?? [];
    // After the last wave the stage begins again with full life: with three waves, index 3 becomes
    // 0. An unknown stage has no waves and goes on to the lookup below with 0.
    if (this.waveIndex >= waves.length) {
      this.waveIndex = 0;
      this.remainingLives = undefined;
    }
    const row = HangUpCreepLO.get(waves[this.waveIndex] ?? 0);
    if (!row) {
      this.logText(`关卡id有误:${pass},请检查配置`);
      return undefined;
    }
    this.logText(`第${pass}关  ${this.waveIndex + 1}/${waves.length}`);
    const record = new BattleVo({ uuid: `wave ${++this.fightCount}`, battleType: Type.EBattleTypeTest });
    record.aiMode = BattleAIMode.NORMAL;
    record.maxRound = row.battleRound;
    record.aiEntitys.push(...this.createHeroes(), ...this.createEnemies(row));
    return record;
  }

  private createHeroes(): BattleEntityData[] {
    // Reads the edit box and not the saved inputs, so a changed team joins at the next wave. The
    // id comes from the place in the text: if the second of three codes is invalid, the others
    // still get 1101 and 1103.
    const heroes = this.codes.slice(0, MAX_HEROES).flatMap((code, i) => this.createEntity(code, 100, 1101 + i) ?? []);
    for (const hero of heroes) {
      // Has to come before the next line, because it sets the life to the full 1000. `lifeMax`
      // keeps that value when the remaining life is lower.
      setStrength(hero, 1000);
      // A fallen hero's 0 is kept by `??`, and the filter below then leaves the hero out. Heroes
      // without an entry have full life.
      hero.life = this.remainingLives?.getValue(hero.entityId) ?? hero.life;
    }
    return heroes.filter(({ life }) => life > 0);
  }

  private createEnemies(wave: HangUpCreepLO): BattleEntityData[] {
    return waveEnemies(wave).flatMap(([creep, , strength], i) => {
      // A creep missing from the table becomes the text "undefined", which `createEntity` reports
      // in the log and rejects. The wave then runs without that enemy.
      const enemy = this.createEntity(String(CreepLO.get(creep)?.heroId), 101, 2101 + i);
      return enemy ? setStrength(enemy, strength) : [];
    });
  }
}

/** Sets the attributes and skills of a unit. `strength` is in thousandths of a new hero's strength. */
function setStrength(unit: BattleEntityData, strength: number): BattleEntityData {
  const fighter = createHeroUnit(unit.entityId, unit, { strength });
  unit.life = unit.lifeMax = strength;
  // Life comes last so that it replaces the computed value and agrees with `unit.life`. A strength
  // of 250 gives 250 life, a quarter of a hero's 1000.
  unit.attr = JSON.stringify({ ...Json.parse(fighter?.attr), [Attr.Life]: strength });
  unit.skillLst = fighter?.skills ?? [];
  return unit;
}
