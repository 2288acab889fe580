import { AvatarLO } from '#config/tables/item';
import type { Costume } from '../../growth/wardrobe/Costume';
import { CostumePanel } from '../../growth/wardrobe/CostumePanel';

export interface SkinDetailData {
  readonly skinCode: number;
}

/** A wardrobe in which the player can only look at the skins. It opens with one of them chosen. */
export abstract class SkinDetailPanel extends CostumePanel<SkinDetailData> {
  protected skinCode = 0;

  override initRunData(data: SkinDetailData): void {
    this.skinCode = data.skinCode;
    super.initRunData(data);
    this.chosenIndex = Math.max(
      0,
      this.costumes.findIndex(({ code }) => code === data.skinCode),
    );
  }

  override removeEvents(): void {
    this.resetData();
  }

  protected override showCostume(costume: Costume): void {
    super.showCostume(costume);
    this.label('lb_desc').string = this.descriptionOf(costume.code);
  }

  protected descriptionOf(code: number): string {
    return AvatarLO.get(code)?.desc ?? '';
  }
}
