import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarResultView } from './GuildWarResultView';

const GuildWarResultViewCache = 'GuildWarResultViewCache';

/** Last match result that the player has seen. */
interface SeenResult {
  readonly round: number;
  /** Start of the round. Needed because round numbers repeat in each cycle. */
  readonly startDt: number;
  readonly isOpen: boolean;
}

/**
 * Opens the result of the match that the player's guild had in the round. Does nothing if the player has already seen
 * the result.
 */
export function openResultOnce(): void {
  const { Ins } = GuildWarModule;
  const { curRoundPhaseTiemInfo, opponent, ownGuild } = Ins;
  const match = Ins.getMyGuildBattleInfo();
  if (!match || !curRoundPhaseTiemInfo) return;
  const { roundNum, sInfos } = curRoundPhaseTiemInfo;
  const { startDt } = sInfos[0];
  const seenResult = UserCacheMgr.Ins.getData<SeenResult>(GuildWarResultViewCache);
  if (seenResult?.isOpen && seenResult.round === roundNum && seenResult.startDt === startDt) return;
  UserCacheMgr.Ins.saveData(GuildWarResultViewCache, { round: roundNum, startDt, isOpen: true } satisfies SeenResult);
  UIMgr.Ins.open(GuildWarResultView, UILayerType.View, {
    breakRouteNum: match.score[0],
    result: match.result,
    score: match.score,
    myGuild: ownGuild,
    enemyGuild: opponent?.guild,
  });
}
