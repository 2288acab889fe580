import { getAllPortraits, type Portrait } from '#config/portraits';
import type { ItemLO } from '#config/tables/item';
import { DEFAULT_AVATAR_FRAME, getAvatarFrameSource, getAvatarSource } from '#core/utils/getAvatarSource';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { BagModule } from '../../bag/BagModule';
import type { ItemVo } from '../../bag/ItemVo';
import type { SelectFilterEntry } from '../../bag/SelectFilterItemDataComponent';
import { HeroDermaModule } from '../../hero/derma/HeroDermaModule';
import { HeroModule } from '../../hero/HeroModule';
import { SummonerSkinModule } from '../../summoner/SummonerSkinModule';

export enum AvatarTabType {
  Normal = 1,
  Special = 2,
  Frame = 3,
}

/** A portrait or frame that the player can choose. */
export interface AvatarCandidate {
  /** Key of the hero in the handbook, or code of the item; 0 if the portrait belongs to neither. */
  code: number;
  avatar: string;
  frame?: string;
  type: number;
  subType: AvatarTabType;
  /** Time at which the portrait or frame expires, in epoch seconds; 0 if it never expires. */
  dt: number;
  name: string;
  initStar?: number;
  color?: number;
  isGet: boolean;
}

export interface CandidateEntry extends SelectFilterEntry {
  vo: { baseInfo: AvatarCandidate };
  chosen: boolean;
  /** Path of the icon that marks the worn portrait or frame; '' for all others. */
  iconSource: string;
}

/** Portrait and frame that the player wears now. */
export interface WornAvatar {
  avatar: string;
  frame: string;
}

const NEVER_EXPIRES = 99999999999;

export function candidatesOf(tab: AvatarTabType, worn: WornAvatar, hostPicture: string): CandidateEntry[] {
  const isFrame = tab === AvatarTabType.Frame;
  const pictureOf = ({ avatar, frame }: WornAvatar | AvatarCandidate) =>
    isFrame ? getAvatarFrameSource(frame) : getAvatarSource(avatar);
  const allCandidates = candidatesByTab[tab](hostPicture);
  const isFirstWithPicture = (candidate: AvatarCandidate, i: number) =>
    allCandidates.findIndex((other) => pictureOf(other) === pictureOf(candidate)) === i;
  return allCandidates.filter(isFirstWithPicture).map((baseInfo) => {
    const isWorn = pictureOf(baseInfo) === pictureOf(worn);
    return {
      vo: { baseInfo },
      text: baseInfo.name,
      chosen: false,
      choseSource: ResPathUtils.getTexturePath('hero/formation/bz_img_gou.png'),
      iconSource: isWorn ? 'player/ui/tx_img_shiyong.png' : '',
    };
  });
}

const candidatesByTab: Readonly<Record<AvatarTabType, (hostPicture: string) => AvatarCandidate[]>> = {
  /** Returns all portraits: first the unlocked ones, then the locked ones. Each group is sorted by rarity. */
  [AvatarTabType.Normal]() {
    const sortValueOf = ({ isGet, color = 0 }: AvatarCandidate) => (isGet ? 1e9 : 0) + color;
    const portraits = getAllPortraits().map((portrait) => ({
      ...portrait,
      subType: AvatarTabType.Normal,
      dt: 0,
      isGet: hasEverOwned(portrait),
    }));
    // Excludes duplicates: some costumes show the hero's normal face, so hero and costume have the same portrait. The
    // hero's portrait is listed, unless the player owns only the costume.
    const isUnique = (candidate: AvatarCandidate) =>
      !portraits.some(
        (other) => other.code && !candidate.code && other.avatar === candidate.avatar && other.isGet >= candidate.isGet,
      );
    return portraits.filter(isUnique).sort((a, b) => sortValueOf(b) - sortValueOf(a));
  },

  [AvatarTabType.Special](hostPicture) {
    const hostPortrait = {
      code: 0,
      avatar: hostPicture,
      type: 0,
      subType: AvatarTabType.Special,
      dt: 0,
      name: '微信头像',
    };
    return [
      ...createItemCandidates(Prop.EPropTypeAvatar, AvatarTabType.Special, ({ icon }) => ({
        avatar: ResPathUtils.getShuzhiPath(icon),
      })),
      ...(hostPicture ? [{ ...hostPortrait, isGet: true }] : []),
    ];
  },

  [AvatarTabType.Frame]() {
    const defaultFrame = {
      code: 0,
      avatar: '',
      frame: DEFAULT_AVATAR_FRAME,
      name: '默认头像框',
      dt: NEVER_EXPIRES,
      isGet: true,
    };
    return [
      ...createItemCandidates(Prop.EPropTypeFrame, AvatarTabType.Frame, ({ icon }) => ({ avatar: icon, frame: icon })),
      { ...defaultFrame, type: AvatarTabType.Frame, subType: AvatarTabType.Frame },
    ];
  },
};

/** Whether the player has ever owned the hero or costume that the portrait shows. */
function hasEverOwned({ type, unlockCode }: Portrait): boolean {
  if (type === Entity.EEntityTypeHero) return HeroModule.Ins.containsHeroInHistroy(unlockCode);
  if (type === Entity.EEntityTypeDerma) return HeroDermaModule.Ins.getDermaInfoByCode(unlockCode) !== undefined;
  return SummonerSkinModule.Ins.checkSkinHasGet(unlockCode);
}

type Picture = Pick<AvatarCandidate, 'avatar' | 'frame'>;

const createItemCandidates = (
  itemType: Prop,
  subType: AvatarTabType,
  pictureOf: (row: ItemLO) => Picture,
): AvatarCandidate[] =>
  BagModule.Ins.allItems.flatMap(({ code, config, expiredDt }: ItemVo) => {
    if (config?.type !== itemType) return [];
    const type = subType === AvatarTabType.Frame ? subType : Entity.EEntityTypeItem;
    return [{ code, type, subType, dt: expiredDt, name: config.name, isGet: true, ...pictureOf(config) }];
  });
