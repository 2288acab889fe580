import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { CrystalTowerLO } from '#config/tables/challenge';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { RichText } from '#engine/text/RichText';
import { AudioMgr } from '#extension/audio/AudioMgr';
import type { GameSpine } from '#extension/component/GameSpine';
import { nameColor } from '../common/nameColor';
import { countOwnedCrystals } from './CrystalTowerModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CrystalTowerBigItem: CrystalTowerBigItem;
  }
}

export interface CrystalTowerBigItemVo {
  readonly kind: CrystalTowerLO;
  /** Number of hits that the crystal has taken. */
  readonly hits: number;
}

/** Number of hits that break a crystal. */
export const HITS_TO_BREAK = 3;
/** Seconds until the pickaxe reaches the crystal. */
const HIT_DELAY = 0.14;
/** Seconds from the burst of a crystal to the appearance of the next one. */
const NEXT_CRYSTAL_DELAY = 0.45;

/** Animations of the crystal for each hit except the last. */
const CRACK_ANIMATIONS = ['lieA', 'lieB'];

/** The large crystal, the miner who breaks it, and a character that licks it like a lolly. */
@RefClass
export class CrystalTowerBigItem extends BaseItemRenderComponent<CrystalTowerBigItemVo> {
  crystal_model: GameSpine | null = null;
  miner_model: GameSpine | null = null;
  licker_model: GameSpine | null = null;
  name_lb: Label | null = null;
  desc_lb: RichText | null = null;

  override onLoad(): void {
    for (const model of [this.miner_model, this.licker_model]) {
      model?.play('daiji', true);
      model?.setCompleteListener(({ name }) => name !== 'daiji' && model.play('daiji', true, true));
    }
  }

  override dataChanged(): void {
    const { kind, hits } = this.data;
    const loader = kind.costs?.entites.get(0);
    if (this.name_lb && loader) {
      this.name_lb.string = loader.name;
      this.name_lb.color = nameColor(loader.color);
    }
    if (this.desc_lb) this.desc_lb.string = hintText(countOwnedCrystals(kind), hits);
  }

  /** Plays the animation of a new crystal. The crystal is translucent if the player has none of its kind. */
  playAppear(): void {
    const { kind } = this.data;
    if (!this.crystal_model) return;
    this.crystal_model.node.opacity = countOwnedCrystals(kind) > 0 ? 255 : 90;
    this.crystal_model.play(`sheng${kind.code}`, false, true);
  }

  /** Plays a hit. `onLanded` is called when the pickaxe reaches the crystal. */
  playHit(hitNumber: number, onLanded: () => void): void {
    this.miner_model?.play('qiao', false, true);
    this.runLater(HIT_DELAY, () => {
      AudioMgr.Ins.playSound(AudioConfig.CriticalHit);
      const crackAnimation = CRACK_ANIMATIONS[hitNumber - 1];
      if (crackAnimation) {
        this.crystal_model?.play(crackAnimation + this.data.kind.code, false, true);
        this.licker_model?.play('qiao', false, true);
      }
      onLanded();
    });
  }

  /** Plays the burst. `onDone` is called when the next crystal can appear. */
  playBurst(onDone: () => void): void {
    AudioMgr.Ins.playSound(AudioConfig.Coin);
    this.crystal_model?.play(`sui${this.data.kind.code}`, false, true);
    this.licker_model?.play('dao', false, true);
    this.runLater(NEXT_CRYSTAL_DELAY, onDone);
  }
}

function hintText(ownedCount: number, hits: number): string {
  if (ownedCount === 0) return '这种水晶敲完了，首领和锅里还有';
  if (hits === HITS_TO_BREAK) return '碎啦！';
  return hits > 0 ? `再敲<color=#ae351b>${HITS_TO_BREAK - hits}</color>下就碎啦！` : '敲三下，看看里面冻着什么';
}
