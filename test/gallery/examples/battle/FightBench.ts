import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityRecord } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { JsonAsset } from '#engine/assets/basicAssets';
import type { EditBox } from '#engine/form/EditBox';
import { TOGGLED_EVENT, type Toggle } from '#engine/form/Toggle';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BtnEventType } from '#extension/component/GameButton';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { FightAssetLoader } from '#module/battle/FightAssetLoader';
import type { BattleHUD } from '#module/battle/scene/BattleHUD';
import { EAttrType_Battle_Enum as Attr, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BattleAIUtils } from '#rules/battle/ai/BattleAIUtils';
import type { BattleBlackboard } from '#rules/battle/BattleBlackboard';
import { BattleEntityType } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { BattleVo } from '#rules/battle/BattleVo';
import { type SkillTrees, setSkillTrees } from '#rules/battle/skillTrees';
import { type FightSpeed, SPEED_CHOSEN } from './FightSpeed';
import { loadInputs, storeInputs, type TestPageInputs } from './testPageInputs';

interface BenchFight {
  readonly blackboard: BattleBlackboard;
  update(dt: number): void;
  clear(): void;
}

/**
 * Base of the battle test pages: a fight that runs at any speed or frame by frame. The inputs are kept when the page
 * reloads.
 */
export abstract class FightBench<I extends TestPageInputs> extends BaseComponent {
  readonly render!: BattleHUD;
  readonly heroes!: ScrollerListComponent;
  readonly speed!: FightSpeed;
  readonly replace!: Toggle;
  readonly log_label!: Label;
  skillConfigPath = 'resources/skills/data';

  protected readonly assetLoader = new FightAssetLoader();
  protected abstract readonly inputs: I;
  protected abstract readonly fight: BenchFight;

  /** Edit boxes of the inputs that only this page has. */
  protected abstract get editBoxes(): Readonly<Record<Exclude<keyof I, keyof TestPageInputs>, EditBox>>;

  /** Restarts the fight with the values of the edit boxes. */
  protected abstract restartFight(): void;

  /** Called when a hero in the list is tapped. */
  protected abstract selectHero(code: number): void;

  protected override attach(): void {
    this.listen(this.speed.node, SPEED_CHOSEN, this.saveInputs);
    this.listen(this.replace.node, TOGGLED_EVENT, this.saveInputs);
    this.heroes.addItemTouchEvent(this.onHeroTap, this);
  }

  /** Shows the page's inputs. `address` can contain values for them. */
  open(address: URLSearchParams): void {
    loadInputs(this.inputs, address);
    for (const [name, box] of Object.entries<EditBox>(this.editBoxes))
      box.string = String(Reflect.get(this.inputs, name));
    this.replace.isChecked = this.inputs.replace === '1';
    this.speed.text = this.inputs.speed;
    this.heroes.dataProvider = findLowestStarUnits();
    this.onLoadDataFinish();
  }

  logText(text: string): void {
    this.log_label.string = text;
  }

  /**
   * Creates a unit from the code in an edit box. The unit always gets the entity type `HERO`, even if it was created as
   * another `kind`.
   */
  createEntity(
    codeText: string,
    playerId: number,
    entityId: number,
    kind = BattleEntityType.HERO,
  ): BattleEntityData | undefined {
    const code = Number(codeText);
    if (!code) {
      this.logText(`英雄id有误:${codeText},请写入数字`);
      return undefined;
    }
    const attrs = { [Attr.Life]: 1000, [Attr.Anger]: 0 };
    const unit = BattleAIUtils.createEntity(Type.EBattleTypeTest, code, playerId, entityId, kind, attrs);
    if (unit) unit.entityType = BattleEntityType.HERO;
    else this.logText(`单位id有误:${code},请检查配置`);
    return unit;
  }

  override update(dt: number): void {
    const speed = this.speed.takeFrameSpeed();
    this.render.clock.timeScale = speed * this.fight.blackboard.timeScale;
    this.fight.update(dt * speed);
  }

  /** Clears the field, loads the assets for all units of the fight, and then calls `begin`. */
  protected prepare(record: BattleVo, begin: () => void): void {
    this.clearField();
    this.assetLoader.load(record, () => {
      this.render.enterFight();
      this.fight.blackboard.attachScreen(this.render);
      begin();
    });
  }

  protected clearField(): void {
    this.fight.clear();
    this.render.leaveFight();
  }

  /** Stores the current values of the edit boxes. */
  protected saveInputs(): void {
    for (const [name, box] of Object.entries<EditBox>(this.editBoxes))
      Reflect.set(this.inputs, name, box.string.trim());
    this.inputs.replace = this.replace.isChecked ? '1' : '0';
    this.inputs.speed = this.speed.text;
    storeInputs(this.inputs);
  }

  protected override detach(): void {
    super.detach();
    this.heroes.removeItemTouchEvent(this.onHeroTap, this);
    this.clearField();
    this.assetLoader.releaseAssets();
  }

  private onLoadDataFinish(): void {
    const id = ResourceManager.sInstance.load(this.skillConfigPath, JsonAsset, (error, data) =>
      this.loadResComplete(error, data),
    );
    this.addCleanup(() => ResourceManager.sInstance.stopLoad(id));
  }

  private loadResComplete(error: Error | null, data: JsonAsset | null): void {
    if (error) this.logText(error.message);
    if (!data) return;
    setSkillTrees(data.json as SkillTrees);
    this.restartFight();
  }

  private onHeroTap(_event: BtnEventType, _index: number, { code }: EntityRecord): void {
    this.selectHero(code);
    this.restartFight();
  }
}

/** All heroes and enemies, each with its lowest star level. */
function findLowestStarUnits(): EntityRecord[] {
  const units = new Map<number, EntityRecord>();
  for (const { subType, code } of HeroLO.store.getValues())
    if (!units.has(subType)) units.set(subType, { type: Entity.EEntityTypeHero, code, num: 1 });
  return [...units.values()];
}
