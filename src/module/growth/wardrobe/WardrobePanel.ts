import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AvatarLO } from '#config/tables/item';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { COLOR_CONFIG } from '#define/Quality';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { AssetSlot } from '#extension/component/AssetSlot';
import { skeletonsOf } from '#extension/component/loadSkeleton';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { ColorCostBtnComponent } from '../../common/widget/ColorCostBtnComponent';
import { heroAttrs } from '../../common/widget/HeroAttrItemComponent';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { watchAmount } from '../../entity/keepers';
import { type Costume, CostumeState } from './Costume';
import { boneOf } from './WardrobeItem';

const { weared, actived, canActive } = CostumeState;

/** The costumes of somebody: the player looks at them, gets them and puts them on. */
export abstract class WardrobePanel<D = unknown> extends BasePanel<D> {
  override isOpaque = true;
  protected costumes: readonly Costume[] = [];
  private chosen = 0;

  /** The node on which the wearer stands. */
  protected abstract readonly modelNode: string;
  /** All that there are, in the order of their hangers. */
  protected abstract listCostumes(): Costume[];
  /** What the card of a costume is given. */
  protected abstract entryOf(costume: Costume, isChosen: boolean): unknown;
  protected abstract modelOf(code: number): string;
  protected abstract activate(code: number, onEnd: OnEnd): void;
  /** 0 is the look from the start. */
  protected abstract wear(code: number, onEnd: OnEnd): void;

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
    this.onTap('operateBtn', this._onOperateBtnClick);
    this.onRowTap('content', (_, index) => this.choose(index));
    const prices = this.costumes.flatMap(({ costs }) => costs);
    for (const [type, code] of prices) this.own(watchAmount(type, code, () => this.soon(this.refresh)));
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

  protected updateModel({ code }: Costume): void {
    this.part(this.modelNode, HeroDynamicModel).model = ResPathUtils.getCharacterPath(this.modelOf(code));
    this.sprite('place').source = ResPathUtils.getShuzhiPath(AvatarLO.get(code)?.dermaPic ?? '');
  }

  protected updateBtnState({ state, costs: [price] }: Costume): void {
    const button = this.part('operateBtn', ColorCostBtnComponent);
    const isOwned = state === weared || state === actived;
    button.cost = isOwned || !price ? null : { type: price[0], code: price[1], num: price[2] };
    if (state === weared) button.setData({ color: BTN_COLOR.GRAY, label: '已穿戴' });
    else if (state === actived) button.setData({ color: BTN_COLOR.YELLOW, label: '穿戴' });
    else button.setData({ color: state === canActive ? BTN_COLOR.BLUE : BTN_COLOR.GRAY, label: '激活' });
  }

  protected showQuality({ color }: Costume): void {
    this.sprite('qualityBg').source = boneOf(color);
    this.label('qualityName').string = COLOR_CONFIG[color]?.qualityName ?? '';
  }

  /** So that each look shows at the first tap. */
  private loadAhead(): void {
    const { qualityLevel } = this.part(this.modelNode, HeroDynamicModel);
    for (const { code } of this.costumes) {
      const slot = new AssetSlot(skeletonsOf(qualityLevel), () => {});
      slot.turn(true);
      slot.load(ResPathUtils.getCharacterPath(this.modelOf(code)));
      this.own(() => slot.clear());
    }
  }

  private choose(index: number): void {
    this.chosen = index;
    this.showAll();
  }

  private showAll(): void {
    const { costumes, chosen } = this;
    const costume = costumes[chosen];
    if (!costume) return;
    this.part('content', ScrollerListComponent).dataProvider = costumes.map((each) =>
      this.entryOf(each, each === costume),
    );
    this.updateModel(costume);
    this.showQuality(costume);
    this.updateBtnState(costume);
    this.getElm('attrBg')!.active = costume.attr.length > 0;
    this.part('attrList', ListView).dataProvider = heroAttrs(costume.attr, '+');
  }

  private _onOperateBtnClick(): void {
    const { code, state, costs, isClassic } = this.costumes[this.chosen];
    if (state === weared) return;
    if (state === actived) this.wear(isClassic ? 0 : code, this.hold('operateBtn'));
    else if (EntityDataLoader.Ins.checkEnough(costs, true, EntityGetWayType.Panel)) {
      this.activate(code, this.hold('operateBtn'));
    }
  }
}
