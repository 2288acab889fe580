import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { HeroEquipUtils, SUIT_SIZE } from '#config/growth/gear/HeroEquipUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BaseItemType } from '#define/Quality';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type {
  Equip_GameDef_S2C as Equip,
  Magical_GameDef_S2C as Magical,
  HeroArtifact_GameDef_S2C as Toy,
} from '#proxy/GameDefProto';
import type { BaseEntityDataLoader } from '../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { gearOf } from '../gear/gearOf';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import type { GrowthButton } from '../growth/GrowthButton';
import { MAGICAL, openChooser, TOY, type TreasureKind } from './treasures';

export enum HeroEquipMainViewEquipItemStyle {
  /** One of the four pieces of equipment. */
  Equip,
  Toy,
  Magical,
  /** Slot that isn't available in the game yet. */
  NotOpen,
}

const { Equip: Piece, NotOpen } = HeroEquipMainViewEquipItemStyle;

/** A slot of a hero with its content. */
export interface GearSlot {
  readonly style: HeroEquipMainViewEquipItemStyle;
  readonly heroUuid: string;
  readonly euqipInfo?: Equip;
  readonly artifactInfo?: Toy;
  readonly magicalInfo?: Magical;
  onClickPutOnBtn?(): void;
  onClickPutDownBtn?(info: Toy | Magical, button: GrowthButton): void;
}

export const listPieceSlots = (heroUuid: string): GearSlot[] =>
  HeroEquipModule.Ins.getEquips(heroUuid).map((euqipInfo) => ({ style: Piece, heroUuid, euqipInfo }));

const TREASURE_KINDS: Readonly<Partial<Record<HeroEquipMainViewEquipItemStyle, TreasureKind>>> = {
  [HeroEquipMainViewEquipItemStyle.Toy]: TOY,
  [HeroEquipMainViewEquipItemStyle.Magical]: MAGICAL,
};

export const treasureKindOf = ({ style }: GearSlot): TreasureKind | undefined => TREASURE_KINDS[style];

export const treasureOf = ({ artifactInfo, magicalInfo }: GearSlot): Toy | Magical | undefined =>
  artifactInfo ?? magicalInfo;

/** Returns the slots for the toy and the relic. */
export function listTreasureSlots(heroUuid: string): GearSlot[] {
  const { toy: artifactInfo, magical: magicalInfo } = gearOf(heroUuid);
  const slot = (style: HeroEquipMainViewEquipItemStyle, kind: TreasureKind): GearSlot =>
    JumpMgr.Ins.hasTarget(kind.chooserView)
      ? {
          style,
          heroUuid,
          onClickPutOnBtn: () => openChooser(kind, { heroUuid }),
          onClickPutDownBtn: ({ uuid }, button) => kind.putDown(uuid, button.lock()),
        }
      : { style: NotOpen, heroUuid };
  return [
    { ...slot(HeroEquipMainViewEquipItemStyle.Toy, TOY), artifactInfo },
    { ...slot(HeroEquipMainViewEquipItemStyle.Magical, MAGICAL), magicalInfo },
  ];
}

/** Appearance of a slot. Undefined parts are hidden. */
export interface SlotAppearance {
  /** Quality, which determines the colours of the background and of the name. */
  readonly color: number;
  readonly name?: string;
  readonly icon?: string;
  readonly emptyImg?: string;
  readonly emptyTip?: string;
  readonly isLocked?: boolean;
  readonly stars?: BaseItemRenderData['starInfo'];
  readonly level?: number;
}

export function slotAppearanceOf(slot: GearSlot): SlotAppearance {
  const { euqipInfo } = slot;
  const [kind, worn] = [treasureKindOf(slot), treasureOf(slot)];
  if (euqipInfo) return pieceAppearanceOf(euqipInfo);
  if (!kind) return { color: 0, emptyImg: 'hero/ui/mainView/juese_img_wkf', emptyTip: '敬请期待' };
  if (worn) return treasureAppearanceOf(loaderOf(kind.type, worn));
  const { allow, ext } = UnlockMgr.Ins.checkPass(kind.moduleId);
  return { color: 0, emptyImg: kind.emptyImg, emptyTip: allow ? kind.emptyText : ext.tips, isLocked: !allow };
}

export const loaderOf = (type: Entity, owned: Equip | Toy | Magical): BaseEntityDataLoader =>
  EntityDataLoader.Ins.getDataLoader({ type, code: owned.code ?? 0, uuid: owned.uuid, originData: owned })!;

export const pieceLoaderOf = (equip: Equip): BaseEntityDataLoader => loaderOf(Entity.EEntityTypeEquip, equip);

function pieceAppearanceOf(equip: Equip): SlotAppearance {
  const { color, name, icon, level } = pieceLoaderOf(equip);
  const pieces = HeroEquipModule.Ins.getEquips(equip.heroUuid);
  const count = HeroEquipUtils.getHeroSuitNum(pieces, equip.sectionLevel ?? 0);
  return { color, icon, level, name: count > 0 ? `${name}(${count}/${SUIT_SIZE})` : name };
}

function treasureAppearanceOf(loader: BaseEntityDataLoader): SlotAppearance {
  const { color, name } = loader;
  const { icon, starInfo: stars, level } = loader.getItemRenderData(BaseItemType.Plus);
  return { color, name, icon, stars, level };
}
