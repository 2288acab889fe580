import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { PlayerLinks } from './PlayerLinks';
import { allPortraits } from './portraits';

/** The red dot for new portraits of each kind, and where the device remembers which ones the player has seen. */
const kinds = [
  { type: Entity.EEntityTypeHero, dot: NoticeType.PLAYER_AVATAR_HERO, key: 'PlayerAvatarHeroHash' },
  {
    type: Entity.EEntityTypeSummonerDerma,
    dot: NoticeType.PLAYER_AVATAR_SUMMONERSKIN,
    key: 'PlayerAvatarSummonerHash',
  },
  { type: Entity.EEntityTypeDerma, dot: NoticeType.PLAYER_AVATAR_HEROSKIN, key: 'PlayerAvatarHeroSkinHash' },
] as const;

/** Lights a dot while the player may wear a portrait of that kind that was not there the last time. */
export function announceNewAvatars(): void {
  NoticeMgr.Ins.setChildType(NoticeType.HANGUP_PLAYER, NoticeType.PLAYER_AVATAR);
  for (const { type, dot, key } of kinds) {
    NoticeMgr.Ins.setChildType(NoticeType.PLAYER_AVATAR, dot);
    NoticeMgr.Ins.registerCB(dot, () => digestOf(type) !== (UserCacheMgr.Ins.getData(key) ?? ''), kinds);
  }
}

export function markAvatarsSeen(): void {
  for (const { type, dot, key } of kinds) {
    UserCacheMgr.Ins.saveBaseTypeData(key, digestOf(type));
    NoticeMgr.Ins.updateNotice(dot);
  }
}

const digestOf = (type: Entity): string =>
  allPortraits()
    .filter((portrait) => portrait.type === type && PlayerLinks.Ins.hasHad(portrait))
    .map(({ look }) => look)
    .join();
