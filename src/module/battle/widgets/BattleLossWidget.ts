import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { AI_TORCH_ENTITY_ID } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleData } from '#rules/battle/IBattleBridge';
import { BattleEntityModel } from '../models/BattleEntityModel';
import { hopForJoy } from '../models/figureAnimations';
import { BattleBaseWidget } from './BattleBaseWidget';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleLossWidget: BattleLossWidget;
  }
}

/** Offset of the speech bubble from the leader's feet. */
const SPEECH_OFFSET = { x: 62, y: 52 };
/** Volume of the defeat sound when the player loses at the same stage again. */
const REPEATED_DEFEAT_VOLUME = 0.25;

/** Seconds for which the winning enemies jump for joy. */
const CHEER_TIME = 1.4;

/**
 * Shows a lost campaign fight, which has no result view: sad heroes, a leader who says how much damage was missing, and
 * enemies who jump for joy.
 */
@RefClass
export class BattleLossWidget extends BattleBaseWidget {
  /** Node with one child node for each hero of the team. */
  pack: Node | null = null;
  speech: Node | null = null;
  lb_missing: Label | null = null;
  private entities: readonly BattleEntityData[] = [];
  private stageId = 0;
  private lastLostStageId = 0;

  override onExit(): void {
    this.clear();
  }

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    this.clear();
    this.entities = entities;
  }

  override onBattleDataChanged({ params }: BattleData): void {
    this.stageId = params?.args?.sectionId ?? 0;
  }

  override onBattleEnd(isWon: boolean): void {
    if (isWon) return;
    AudioMgr.Ins.playSound(AudioConfig.Battle_Fail, {
      volume: this.stageId === this.lastLostStageId ? REPEATED_DEFEAT_VOLUME : 1,
    });
    this.lastLostStageId = this.stageId;
    const heroes = this.entities.filter(({ entityId, camp }) => isHero(entityId) && camp === Side.EBattleSideAttack);
    this.pack!.children.forEach((heroNode, i) => {
      if (heroes[i]) this.showSadHero(heroNode, heroes[i]);
    });
    this.showMissingDamage();
    this.cheerEnemies();
  }

  private showSadHero(heroNode: Node, { code, dermaCode, pos }: BattleEntityData): void {
    const model = BattleUtils.getAvatarCfg(code, dermaCode)?.model;
    if (!model) return;
    heroNode.getComponent(GameSprite)!.replace(ResPathUtils.getShuzhiPath(`shame/${model}`));
    heroNode.setPosition(pos.x, pos.y);
    heroNode.active = true;
    heroNode.opacity = 0;
    tween(heroNode).delay(0.3).to(0.3, { opacity: 255 }).start(this.clock);
  }

  private showMissingDamage(): void {
    const leader = this.entities.find(({ entityId }) => entityId === AI_TORCH_ENTITY_ID);
    const enemies = this.entities.filter(({ camp }) => camp === Side.EBattleSideDefence);
    const sumOverEnemies = (getValue: (enemy: BattleEntityData) => number) =>
      enemies.reduce((total, enemy) => total + getValue(enemy), 0);
    const missingRatio = sumOverEnemies(({ life }) => life) / sumOverEnemies(({ lifeMax }) => lifeMax);
    if (!leader || !(missingRatio > 0)) return;
    this.lb_missing!.string = `还差${Math.ceil(missingRatio * 100)}%！`;
    this.speech!.setPosition(leader.pos.x + SPEECH_OFFSET.x, leader.pos.y + SPEECH_OFFSET.y);
    this.speech!.active = true;
  }

  private cheerEnemies(): void {
    for (const { entityId, camp, isDead } of this.entities) {
      const enemy = camp === Side.EBattleSideDefence && !isDead ? this.hud.modelOf(entityId) : undefined;
      if (enemy instanceof BattleEntityModel) enemy.animateFigure(hopForJoy, CHEER_TIME, this.clock);
    }
  }

  private clear(): void {
    this.entities = [];
    this.speech!.active = false;
    for (const heroNode of this.pack!.children) {
      this.clock.stopTweensOf(heroNode);
      heroNode.active = false;
    }
  }
}

const isHero = (entityId: number): boolean => entityId !== AI_TORCH_ENTITY_ID;
