import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { HeroDermaModule } from '../hero/derma/HeroDermaModule';
import { HeroModule } from '../hero/HeroModule';
import { SummonerSkinModule } from '../summoner/SummonerSkinModule';
import type { PlayerModule } from './PlayerModule';

/**
 * Kinds of portraits. `dot` is the red dot for new portraits. `key` is the key under which the device stores the
 * portraits that the player has seen.
 */
const portraitKinds = [
  { owner: () => HeroModule.Ins, dot: NoticeType.PLAYER_AVATAR_HERO, key: 'PlayerAvatarHeroHash' },
  { owner: () => SummonerSkinModule.Ins, dot: NoticeType.PLAYER_AVATAR_SUMMONERSKIN, key: 'PlayerAvatarSummonerHash' },
  { owner: () => HeroDermaModule.Ins, dot: NoticeType.PLAYER_AVATAR_HEROSKIN, key: 'PlayerAvatarHeroSkinHash' },
] as const;

/** Registers a red dot for each kind of portrait. It is lit while there are portraits that the player hasn't seen. */
export function registerAvatarDots(player: PlayerModule): void {
  NoticeMgr.Ins.setChildType(NoticeType.HANGUP_PLAYER, NoticeType.PLAYER_AVATAR);
  for (const { owner, dot, key } of portraitKinds) {
    NoticeMgr.Ins.setChildType(NoticeType.PLAYER_AVATAR, dot);
    player.addCleanup(
      NoticeMgr.Ins.registerCB(
        dot,
        () => owner().curAvatarHash !== (UserCacheMgr.Ins.getData(key) ?? ''),
        portraitKinds,
      ),
    );
  }
}

/** Marks the portraits that every new player owns as seen, so that they cause no red dot. */
export function markInitialAvatarsSeen(): void {
  if (portraitKinds.every(({ key }) => UserCacheMgr.Ins.getData(key) === undefined)) markAvatarsSeen();
}

export function markAvatarsSeen(): void {
  for (const { owner, dot, key } of portraitKinds) {
    UserCacheMgr.Ins.saveBaseTypeData(key, owner().curAvatarHash);
    NoticeMgr.Ins.updateNotice(dot);
  }
}
