/*
 * Fills a view with the name, pictures, properties and skill text of the torch whose code it was
 * opened with. Everything is read from the tables, so the view knows nothing of how many the
 * player owns or whether one is burning.
 */
import { ListView } from '#component/list/ListView';
import { SkillBaseLO } from '#config/tables/skill';
import { HangUpTurretLO } from '#config/tables/stage';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { nameColor } from '../../common/nameColor';
import { getTorchPicturePath, getTorchProperties } from './torches';

export interface TorchDetails {
  /** Code of the torch in the table of turrets. */
  readonly code: number;
}

/** Shows one torch in large. A tap anywhere closes the view. */
@RefClass
export class HangupTorchDetailView extends BaseView<TorchDetails> {
  override readonly skinName = 'hangup/prefabs/view/hangupTorchDetailView';

  override addEvents(): void {
    this.onTap('touchNode', this.close);
  }

  override updateView({ code }: TorchDetails): void {
    const turret = HangUpTurretLO.get(code);
    // A code that isn't in the table closes the view before any of its nodes are filled.
    if (!turret) {
      this.close();
      return;
    }
    const { name, skill, cost } = turret;
    this.label('torchName').string = name;
    // A torch has no colour of its own in the table; it takes that of the first item in its cost,
    // or 0 if there is none.
    this.label('torchName').color = nameColor(cost?.entites.get(0)?.color ?? 0);
    this.sprite('bigBgImg').replace(getTorchPicturePath('flame', code));
    this.sprite('handle').replace(getTorchPicturePath('handle', code));
    this.component('upLevelAttrList', ListView).dataProvider = getTorchProperties(code);
    this.label('baseInfo').string = SkillBaseLO.get(skill)?.desc ?? '';
  }
}
