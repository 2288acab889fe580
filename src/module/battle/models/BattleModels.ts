import type { Prefab } from '#engine/layout/Prefab';
import { Node } from '#engine/scene/Node';
import { NodeObjectFactory, NodeObjectType } from '#extension/pool/NodeObjectFactory';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { BattleEntityType, BattleUpdateFlowFlag } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { BattleBaseModel } from './BattleBaseModel';
import { BattleEntityModel } from './BattleEntityModel';

/** What the models are made of, and where they stand. */
export interface ModelStage {
  readonly heroPerfab: Prefab | null;
  readonly torchPerfab: Prefab | null;
  readonly summonerPerfab: Prefab | null;
  readonly objsLayer: Node | null;
  readonly objUILayer: Node | null;
  readonly figureSize: number;
}

/** The models of a scene's units. Those of heroes are used again and again. */
export class BattleModels {
  private readonly models = new Map<number, BattleBaseModel>();
  /** Defenders of the last wave who are still falling. */
  private readonly parked: BattleBaseModel[] = [];

  constructor(private readonly stage: ModelStage) {}

  get(entityId: number): BattleBaseModel | undefined {
    return this.models.get(entityId);
  }

  /** Gives each unit that lives its model, and takes those of all others away. */
  updateEntities(entities: readonly BattleEntityData[]): void {
    for (const [entityId, model] of this.models) {
      if (!entities.some((entity) => entity.entityId === entityId && isShown(entity))) this.delete(entityId, model);
    }
    for (const entity of entities) {
      if (!isShown(entity)) continue;
      const model = this.models.get(entity.entityId) ?? this.newEntity(entity);
      // Another screen may have drawn its last changes.
      entity.updateFlag = BattleUpdateFlowFlag.ALL;
      model.setData(entity);
    }
  }

  /** Between two waves the defenders leave; the fallen may end their fall. */
  hangupEntity(): void {
    for (let i = this.parked.length - 1; i >= 0; i--) {
      if (this.parked[i].isExpressionCompleted) this.putAway(this.parked.splice(i, 1)[0]);
    }
    for (const [entityId, model] of this.models) {
      if (BattleUtils.GetCampByID(entityId) !== Side.EBattleSideDefence) continue;
      if (model.isExpressionCompleted) this.delete(entityId, model);
      else {
        this.models.delete(entityId);
        this.parked.push(model);
      }
    }
  }

  clear(): void {
    for (const [entityId, model] of this.models) this.delete(entityId, model);
    for (const model of this.parked.splice(0)) this.putAway(model);
  }

  advance(seconds: number): void {
    for (const model of this.models.values()) model.advance(seconds);
    for (const model of this.parked) model.advance(seconds);
  }

  private newEntity({ entityId, entityType }: BattleEntityData): BattleBaseModel {
    const { heroPerfab, torchPerfab, summonerPerfab, objsLayer, objUILayer, figureSize } = this.stage;
    const prefabs = {
      [BattleEntityType.HERO]: heroPerfab,
      [BattleEntityType.TORCH]: torchPerfab,
      [BattleEntityType.SUMMONER]: summonerPerfab,
    };
    const spare =
      entityType === BattleEntityType.HERO ? NodeObjectFactory.Ins.get(NodeObjectType.BattleHeroObj) : undefined;
    const node = spare ?? prefabs[entityType]?.instantiate() ?? new Node('unit');
    const model = node.getComponent(BattleBaseModel) ?? node.addComponent(BattleBaseModel);
    objsLayer?.addChild(node);
    node.scale = figureSize;
    if (objUILayer) model.initWithUILayer(objUILayer);
    this.models.set(entityId, model);
    return model;
  }

  private delete(entityId: number, model: BattleBaseModel): void {
    this.models.delete(entityId);
    this.putAway(model);
  }

  private putAway(model: BattleBaseModel): void {
    model.recover();
    if (model instanceof BattleEntityModel) NodeObjectFactory.Ins.put(NodeObjectType.BattleHeroObj, model.node);
    else model.node.destroy();
  }
}

/** The dead would only stand up again. */
const isShown = ({ active, isDead }: BattleEntityData): boolean => active && !isDead;
