import { UIMgr } from '#core/manager/UIMgr';
import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { RandomUtils } from '#core/utils/RandomUtils';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import type { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSprite } from '#extension/component/GameSprite';
import type { Vec3 } from '#extension/pool/PosUtils';
import { UILayerType } from '#extension/view/layers';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleData } from '#rules/battle/IBattleBridge';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { BattlePathUtils } from '../effects/BattlePathUtils';
import { BattleBaseWidget } from './BattleBaseWidget';
import { BattleCoinTweener } from './BattleCoinTweener';
import { BattleWidgetEvents } from './BattleWidgetEvents';
import { ItemFlight } from './ItemFlight';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleRewardAnimationWidget: BattleRewardAnimationWidget;
  }
}

/** Number of coins that each enemy drops. */
const COINS_PER_ENEMY = 3;
/** Total number of coins that all enemies of a boss fight drop. */
const BOSS_COINS = 12;
/** Seconds until the first coin flies off. */
const COLLECT_DELAY = 0.4;
/** Seconds between one coin and the next. */
const COIN_INTERVAL = 0.03;
/** Minimum number of milliseconds between two coin sounds. */
const MIN_SOUND_INTERVAL = 125;
/** Factor by which the pitch rises from one coin sound to the next. */
const PITCH_STEP = 2 ** (1 / 6);

/**
 * Defeated enemies drop coins, which fly off when the wave is won. The coins are only decoration: the server pays the
 * reward.
 */
@RefClass
export class BattleRewardAnimationWidget extends BattleBaseWidget {
  /** Parent of the coins. */
  layer: Node | null = null;
  item: Prefab | null = null;

  private readonly coins: BattleCoinTweener[] = [];
  private readonly itemFlights: ItemFlight[] = [];
  private readonly nodePool: Node[] = [];
  private readonly defeatedEnemies = new Set<BattleEntityData>();
  private readonly collectPosition = { x: 0, y: 0 };
  private hasBoss = false;
  private enemyCount = 0;
  private soundCount = 0;
  private lastSoundTime = 0;

  override onEnter(): void {
    const screenTop = engine.viewport.height / 2;
    Object.assign(
      this.collectPosition,
      DeviceUtils.Ins.IsXyx ? { x: 60, y: screenTop - 75 } : { x: 90, y: screenTop - 20 },
    );
  }

  override onExit(): void {
    this.clear();
  }

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    this.defeatedEnemies.clear();
    this.enemyCount = entities.filter(({ camp }) => camp === Side.EBattleSideDefence).length;
  }

  override onBattleDataChanged({ params }: BattleData): void {
    this.hasBoss = params?.bossHpInfo !== undefined;
  }

  override onEntityEvent(event: BattleWidgetEvents, entity: BattleEntityData): void {
    if (event !== BattleWidgetEvents.Die || entity.camp !== Side.EBattleSideDefence || this.defeatedEnemies.has(entity))
      return;
    this.defeatedEnemies.add(entity);
    this.playCoin(entity.pos, this.hasBoss ? Math.ceil(BOSS_COINS / this.enemyCount) : COINS_PER_ENEMY);
    this.playCrystal(entity.pos, entity.code);
  }

  override onBattleEnd(isWon: boolean): void {
    if (isWon) this.collectCoin(0.5);
    else this.loseCoins(0.5);
  }

  playCoin(at: Vec3, count: number): void {
    const { x, y } = this.hud.toScreen(at);
    for (let i = 0; i < count; i++) {
      const node = this.takeObj(BattlePathUtils.getUIPath('common_img_diaoluo'), this.layer);
      if (!node) return;
      node.scale = 1.5;
      node.setPosition(x, y);
      const coin = new BattleCoinTweener(
        node,
        RandomUtils.getRandomInt(50, 170),
        RandomUtils.getRandomNumber(0.9, 1.3),
      );
      this.coins.push(coin);
      tween(coin).to(RandomUtils.getRandomNumber(0.5, 0.9), { t: 1 }, { easing: 'outBounce' }).start(this.clock);
    }
  }

  /** Shows the item that some enemies drop, and lets it fly into the bag. */
  playCrystal(at: Vec3, code: number): void {
    const itemCode = BattleUtils.getAvatarCfg(code)?.subtype ?? 0;
    if (itemCode <= 0) return;
    const loader = EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeItem, itemCode);
    const node = loader?.isKnown && this.takeObj(loader.icon, UIMgr.Ins.getLayer(UILayerType.Menu));
    if (!node) return;
    node.scale = 0.6;
    node.opacity = 0;
    const { x, y } = this.hud.toScreen(at);
    node.setPosition(x, y + 80);
    const flight = new ItemFlight(node, 70, 70 - engine.viewport.height / 2);
    this.itemFlights.push(flight);
    tween(flight)
      .delay(0.5)
      .to(1, { t: 1 })
      .call(() => this.putObj(node))
      .start(this.clock);
  }

  /** Lets the coins fly off one after another. The flight of each coin takes `seconds`. */
  collectCoin(seconds: number): void {
    this.soundCount = this.lastSoundTime = 0;
    this.coins.forEach((coin, i) => {
      const { node } = coin;
      tween(node)
        .delay(COLLECT_DELAY + i * COIN_INTERVAL)
        .call(() => this.clock.stopTweensOf(coin))
        .to(seconds, { ...this.collectPosition, scale: 1 }, { easing: 'inCubic' })
        .call(() => {
          this.playCoinSound();
          this.putObj(node);
        })
        .start(this.clock);
    });
  }

  /** Fades the coins out after a defeat. */
  loseCoins(seconds: number): void {
    for (const { node } of this.coins) {
      tween(node)
        .delay(COLLECT_DELAY)
        .to(seconds, { opacity: 0 })
        .call(() => this.putObj(node))
        .start(this.clock);
    }
  }

  /** Returns the node of a coin or item to the pool. */
  putObj(node: Node): void {
    this.clock.stopTweensOf(node);
    this.removeMotion(this.coins, node);
    this.removeMotion(this.itemFlights, node);
    this.layer?.addChild(node);
    node.active = false;
    this.nodePool.push(node);
  }

  clear(): void {
    for (const { node } of [...this.coins, ...this.itemFlights]) this.putObj(node);
  }

  /** Plays the sound of a collected coin, each time a step higher. Coins that arrive close together make one sound. */
  private playCoinSound(): void {
    if (clock.now() - this.lastSoundTime < MIN_SOUND_INTERVAL) return;
    this.lastSoundTime = clock.now();
    AudioMgr.Ins.playSound(AudioConfig.Coin, { pitch: PITCH_STEP ** this.soundCount++, volume: 0.6 });
  }

  private removeMotion(motions: { readonly node: Node }[], node: Node): void {
    const at = motions.findIndex((motion) => motion.node === node);
    if (at >= 0) this.clock.stopTweensOf(motions.splice(at, 1)[0]);
  }

  private takeObj(picture: string, parent: Node | null): Node | undefined {
    const node = this.nodePool.pop() ?? this.item?.instantiate();
    if (!node) return undefined;
    parent?.addChild(node);
    node.active = true;
    node.opacity = 255;
    node.getComponent(GameSprite)?.replace(picture);
    return node;
  }
}
