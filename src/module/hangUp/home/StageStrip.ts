import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { getWaveIcon, wavesOf } from './waveIcons';

declare module '#engine/layout/Parts' {
  interface Parts {
    StageStrip: StageStrip;
  }
}

/** The stage, and the waves on the way: the one before, the present one and the next two. */
@RefClass
export class StageStrip extends BaseComponent {
  icons: Node | null = null;
  lb_wave_name: Label | null = null;
  lb_wave: Label | null = null;

  override onEnable(): void {
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.showStage);
    this.showStage();
  }

  private showStage(): void {
    const { sectionId = 1, round = 1 } = HangUpModule.Ins.challengeInfo ?? {};
    if (this.lb_wave_name) this.lb_wave_name.string = `第${sectionId}关`;
    if (this.lb_wave) this.lb_wave.string = `${round}/${Math.max(1, wavesOf(sectionId))}`;
    for (const [i, place] of this.icons?.children.entries() ?? [])
      this._updateSectionIcon(place, sectionId, round, i - 1);
  }

  /** Nothing lies before the very first wave, nor behind the last one. */
  private _updateSectionIcon(place: Node, sectionId: number, round: number, offset: number): void {
    const icon = getWaveIcon(sectionId, round, offset);
    place.active = icon !== '' && (offset >= 0 || sectionId > 1 || round > 1);
    const sprite = place.children.at(-1)?.getComponent(GameSprite);
    if (sprite && icon) sprite.source = `hangup/ui/${icon}`;
  }
}
