import { HeroLO } from '#config/tables/hero';
import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import { type EditBox, EditEvent } from '#engine/form/EditBox';
import type { Label } from '#engine/text/Label';
import { EAttrType_Battle_Enum as Attr, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { BattleAIUtils } from '#rules/battle/ai/BattleAIUtils';
import { BattleEntityType } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleVo } from '#rules/battle/BattleVo';
import { FightBench } from './FightBench';
import { SkillRepeater } from './SkillRepeater';
import { BattleDebugCacheVo } from './testPageInputs';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleDebug: BattleDebug;
  }
}

const HERO_ID = 1105;
const ENEMY_IDS = [2101, 2102, 2103, 2104, 2105, 2106, 2107, 2108, 2109];
const DUMMY_CODE = 41000109;
/** Attributes of the hero: dummies survive several hits, and a few hits are critical. */
const HERO_ATTRIBUTES = JSON.stringify({ [Attr.Atk]: 20, [Attr.Life]: 1000, [Attr.Crit]: 0.2, [Attr.CritHurt]: 0.5 });

/** Test page for tuning the effects of skills: a hero uses one skill repeatedly on a row of dummies. */
@RefClass
export class BattleDebug extends FightBench<BattleDebugCacheVo> {
  readonly playerCode!: EditBox;
  readonly skillID!: EditBox;
  readonly effectID!: EditBox;
  readonly enemyNum!: EditBox;
  /** Name of the skill, and the seconds since it began. */
  readonly log_label_2!: Label;

  protected readonly inputs = new BattleDebugCacheVo();
  protected readonly fight = new SkillRepeater();
  private skillName = '';

  override onEnable(): void {
    for (const { node } of Object.values(this.editBoxes)) this.listen(node, EditEvent.Ended, this.restartFight);
  }

  override lateUpdate(): void {
    this.log_label_2.string = this.skillName && `${this.skillName}  ${this.fight.seconds.toFixed(2)} 秒`;
  }

  /** Creates the dummy at `index` in the row. Returns undefined if the tables have no dummy. */
  createEnemy(index: number): BattleEntityData | undefined {
    if (!HeroLO.get(DUMMY_CODE)) return undefined;
    const attrs = { [Attr.Life]: 100, [Attr.Anger]: 0 };
    return BattleAIUtils.createEntity(
      Type.EBattleTypeTest,
      DUMMY_CODE,
      101,
      ENEMY_IDS[index],
      BattleEntityType.HERO,
      attrs,
    );
  }

  protected override get editBoxes() {
    return { hero: this.playerCode, skill: this.skillID, effect: this.effectID, enemies: this.enemyNum };
  }

  /** Selects a hero and clears the skill field, so that the hero's own skill is played. */
  protected override selectHero(code: number): void {
    this.playerCode.string = String(code);
    this.skillID.string = this.effectID.string = '';
  }

  protected override restartFight(): void {
    this.saveInputs();
    const { hero, skill, effect } = this.inputs;
    const { normalSkill = 0, actSkill = 0 } = HeroLO.get(Number(hero)) ?? {};
    const row = SkillBaseLO.get(Number(skill) || actSkill);
    const effects: readonly number[] = row?.skillEffect ?? [];
    this.skillName = row ? `${row.name} ${row.id} ${row.label}` : '';
    this.skillID.placeholder = `${normalSkill} / ${actSkill}`;
    this.effectID.placeholder = effects.join(' / ');

    this.logText('');
    if (!row) this.logText(`技能id有误:${skill},请检查配置`);
    else if (effect && !effects.includes(Number(effect))) this.logText(`效果id有误:${effect},请检查配置`);
    const makeUnits = () => this.makeUnits(row?.id ?? 0);
    const record = new BattleVo({ battleType: Type.EBattleTypeTest });
    record.aiEntitys.push(...makeUnits());
    const isReady = record.aiEntitys[0]?.entityId === HERO_ID;
    this.prepare(record, () => {
      if (row && isReady)
        this.fight.start({ skill: row.id, effect: Number(effect), makeUnits, needsNewUnits: this.needsNewUnits });
    });
  }

  private readonly needsNewUnits = () => this.replace.isChecked;

  /** Creates the hero and the dummies. The hero starts with half of its life, so that healing is visible. */
  private makeUnits(skill: number): BattleEntityData[] {
    const heroUnit = this.createEntity(this.inputs.hero, 100, HERO_ID);
    if (heroUnit) {
      heroUnit.life /= 2;
      heroUnit.attr = HERO_ATTRIBUTES;
      heroUnit.skillLst = [skill];
    }
    const count = Math.min(ENEMY_IDS.length, Number(this.inputs.enemies) || 0);
    const enemies = Array.from({ length: count }, (_, index) => this.createEnemy(index));
    return [heroUnit, ...enemies].filter((unit) => unit !== undefined);
  }
}
