import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { getWaveCount } from '../rounds';
import { getWaveIcon } from './waveIcons';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StageStrip: StageStrip;
  }
}

/** Horizontal shift of the icons in pixels if there is no previous wave. */
const SHIFT_WITHOUT_PREVIOUS_WAVE = -34;

/** Shows the stage and four waves: the previous one, the current one and the next two. */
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
    const { icons, lb_wave_name: name, lb_wave: counter } = this;
    const { sectionId = 1, round = 1 } = HangUpModule.Ins.challengeInfo ?? {};
    if (name) name.string = `第${sectionId}关`;
    if (counter) counter.string = `${round}/${Math.max(1, getWaveCount(sectionId))}`;
    if (!icons) return;
    icons.children.forEach((waveNode, i) => {
      this._updateSectionIcon(waveNode, sectionId, round, i - 1);
    });
    const isFirst = sectionId === 1 && round === 1;
    icons.children[0].active = !isFirst;
    icons.x = isFirst ? SHIFT_WITHOUT_PREVIOUS_WAVE : 0;
  }

  private _updateSectionIcon(waveNode: Node, sectionId: number, round: number, offset: number): void {
    const icon = getWaveIcon(sectionId, round, offset);
    waveNode.active = icon !== '';
    const sprite = waveNode.find('icon')?.getComponent(GameSprite);
    if (sprite && icon) sprite.source = `hangup/ui/${icon}`;
  }
}
