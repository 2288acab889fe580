import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { heroAttrs } from '#component/widget/HeroAttrItemComponent';
import { AvatarLO } from '#config/tables/item';
import { BasePanel } from '#core/view/BasePanel';
import { COLOR_CONFIG } from '#define/Quality';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { keepLoaded } from '#extension/component/AssetSlot';
import { skeletonsOf } from '#extension/component/loadSkeleton';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import type { Costume } from './Costume';
import { boneOf } from './WardrobeItem';

/** The costumes of somebody, to look at. */
export abstract class CostumePanel<D = unknown> extends BasePanel<D> {
  override isOpaque = true;
  protected costumes: readonly Costume[] = [];
  protected chosen = 0;

  /** The node on which the wearer stands. */
  protected abstract readonly modelNode: string;
  /** All that there are, in the order of their hangers. */
  protected abstract listCostumes(): Costume[];
  /** What the card of a costume is given. */
  protected abstract entryOf(costume: Costume, isChosen: boolean): unknown;

  /** The wall is there at once. */
  override get movingParts(): readonly Node[] {
    return super.movingParts.filter(({ name }) => !name.startsWith('wall'));
  }

  override initRunData(_data: D): void {
    this.resetData();
    this.costumes = this.listCostumes();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onRowTap('content', (_, index) => this.choose(index));
  }

  override updateView(_data: D): void {
    this.showAll();
  }

  override show(): void {
    for (const name of ['door_left', 'door_right']) {
      const door = this.getElm(name)!;
      door.scaleX = 0.1;
      tween(door).to(0.35, { scaleX: 1 }, { easing: 'outBack' }).start();
    }
    this.loadAhead();
  }

  resetData(): void {
    this.chosen = 0;
  }

  /** Costumes, their prices or their wearer have changed. */
  protected refresh(): void {
    this.costumes = this.listCostumes();
    this.showAll();
  }

  protected modelOf(code: number): string {
    return AvatarLO.get(code)?.model ?? '';
  }

  /** The chosen one. */
  protected showCostume(costume: Costume): void {
    this.updateModel(costume);
    this.showQuality(costume);
    this.getElm('attrBg')!.active = costume.attr.length > 0;
    this.component('attrList', ListView).dataProvider = heroAttrs(costume.attr, '+');
  }

  protected updateModel({ code }: Costume): void {
    this.component(this.modelNode, HeroDynamicModel).model = ResPathUtils.getCharacterPath(this.modelOf(code));
    this.sprite('place').source = ResPathUtils.getShuzhiPath(AvatarLO.get(code)?.dermaPic ?? '');
  }

  protected showQuality({ color }: Costume): void {
    this.sprite('qualityBg').source = boneOf(color);
    this.label('qualityName').string = COLOR_CONFIG[color]?.qualityName ?? '';
  }

  /** So that each look shows at the first tap. */
  private loadAhead(): void {
    const { qualityLevel } = this.component(this.modelNode, HeroDynamicModel);
    for (const { code } of this.costumes) {
      const slot = keepLoaded(skeletonsOf(qualityLevel), ResPathUtils.getCharacterPath(this.modelOf(code)));
      this.addCleanup(() => slot.clear());
    }
  }

  private choose(index: number): void {
    this.chosen = index;
    this.showAll();
  }

  private showAll(): void {
    const { costumes, chosen } = this;
    const costume = costumes[chosen];
    this.component('content', ScrollerListComponent).dataProvider = costumes.map((each) =>
      this.entryOf(each, each === costume),
    );
    if (costume) this.showCostume(costume);
    this.showHangers();
  }

  /** Where there are few costumes, some hangers are free. */
  private showHangers(): void {
    const { length } = this.costumes;
    const hangers = this.getElm('hangers')!;
    hangers.active = length < 4;
    hangers.children[0].active = length % 2 === 0;
  }
}
