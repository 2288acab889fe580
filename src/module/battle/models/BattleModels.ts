import type { Prefab } from '#engine/layout/Prefab';
import { Node } from '#engine/scene/Node';
import { NodeObjectFactory, NodeObjectType } from '#extension/pool/NodeObjectFactory';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { BattleEntityType, BattleUpdateFlowFlag } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { BattleBaseModel } from './BattleBaseModel';
import { BattleEntityModel } from './BattleEntityModel';

/** The prefabs of the models, and the layers to which they are added. */
export interface ModelStage {
  readonly heroPerfab: Prefab | null;
  readonly torchPerfab: Prefab | null;
  readonly summonerPerfab: Prefab | null;
  readonly objsLayer: Node | null;
  readonly objUILayer: Node | null;
  readonly unitScale: number;
}

/** Models of a scene's units. Those of heroes and enemies are reused. */
export class BattleModels {
  private readonly models = new Map<number, BattleBaseModel>();
  /** Defenders of the last wave that are still dying. */
  private readonly dyingDefenders: BattleBaseModel[] = [];

  constructor(private readonly stage: ModelStage) {}

  get(entityId: number): BattleBaseModel | undefined {
    return this.models.get(entityId);
  }

  /** Creates or updates the models of all living units, and removes the others. */
  updateEntities(entities: readonly BattleEntityData[]): void {
    for (const [entityId, model] of this.models) {
      if (!entities.some((entity) => entity.entityId === entityId && isShown(entity)))
        this.removeModel(entityId, model);
    }
    for (const entity of entities) {
      if (!isShown(entity)) continue;
      const model = this.models.get(entity.entityId) ?? this.newEntity(entity);
      // Redraws the whole unit, because another screen may already have reset `updateFlag`.
      entity.updateFlag = BattleUpdateFlowFlag.ALL;
      model.setData(entity);
    }
  }

  /** Removes the defenders between two waves. Dying ones finish their animation first. */
  hangupEntity(): void {
    for (let i = this.dyingDefenders.length - 1; i >= 0; i--) {
      if (this.dyingDefenders[i].isExpressionCompleted) this.releaseModel(this.dyingDefenders.splice(i, 1)[0]);
    }
    for (const [entityId, model] of this.models) {
      if (BattleUtils.GetCampByID(entityId) !== Side.EBattleSideDefence) continue;
      if (model.isExpressionCompleted) this.removeModel(entityId, model);
      else {
        this.models.delete(entityId);
        this.dyingDefenders.push(model);
      }
    }
  }

  clear(): void {
    for (const [entityId, model] of this.models) this.removeModel(entityId, model);
    for (const model of this.dyingDefenders.splice(0)) this.releaseModel(model);
  }

  advance(seconds: number): void {
    for (const model of this.models.values()) model.advance(seconds);
    for (const model of this.dyingDefenders) model.advance(seconds);
  }

  private newEntity({ entityId, entityType }: BattleEntityData): BattleBaseModel {
    const { heroPerfab, torchPerfab, summonerPerfab, objsLayer, objUILayer, unitScale } = this.stage;
    const prefabs = {
      [BattleEntityType.HERO]: heroPerfab,
      [BattleEntityType.TORCH]: torchPerfab,
      [BattleEntityType.SUMMONER]: summonerPerfab,
    };
    const pooledNode =
      entityType === BattleEntityType.HERO ? NodeObjectFactory.Ins.get(NodeObjectType.BattleHeroObj) : undefined;
    const node = pooledNode ?? prefabs[entityType]?.instantiate() ?? new Node('unit');
    const model = node.getComponent(BattleBaseModel) ?? node.addComponent(BattleBaseModel);
    objsLayer?.addChild(node);
    node.scale = unitScale;
    if (objUILayer) model.initWithUILayer(objUILayer);
    this.models.set(entityId, model);
    return model;
  }

  private removeModel(entityId: number, model: BattleBaseModel): void {
    this.models.delete(entityId);
    this.releaseModel(model);
  }

  private releaseModel(model: BattleBaseModel): void {
    model.recover();
    if (model instanceof BattleEntityModel) NodeObjectFactory.Ins.put(NodeObjectType.BattleHeroObj, model.node);
    else model.node.destroy();
  }
}

/** Whether the unit gets a model. Dead units get none, because a new model would show them standing. */
const isShown = ({ active, isDead }: BattleEntityData): boolean => active && !isDead;
