import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type CommunityCode, signInDayOf } from '#rules/activities/community';
import { isClaimable } from '#rules/activities/tasks';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { CommunityWelfareModule } from './CommunityWelfareModule';
import { isSupportedByHost } from './isSupportedByHost';

const { COMMUNITY_WELFARE_ENTRANCE, COMMUNITY_WELFARE_SIGN, COMMUNITY_WELFARE_TASK } = NoticeType;
const { LIVE_STEAM_ENTRANCE, LIVE_STEAM_ONCE } = NoticeType;

const isOpen = (code: CommunityCode) => (isSupportedByHost(code) ? undefined : false);

const claimableTasks = (code: CommunityCode) => (ActivityModule.Ins.getData(code)?.tasks ?? []).filter(isClaimable);
const hasClaimableDay = (): boolean => claimableTasks(Code.GameCommunityTask).some(({ code }) => signInDayOf(code));
const hasClaimableTask = (): boolean => claimableTasks(Code.GameCommunityTask).some(({ code }) => !signInDayOf(code));

@RegisterActConfig(Code.GameCommunityTask)
export class ActConfig335 implements ActConfig<CommunityCode> {
  readonly view = 'CommunityWelfareEntrance';
  readonly moduleInfo = {
    isOpen,
    afterDataUpdate: () => NoticeMgr.Ins.updateNotice([COMMUNITY_WELFARE_SIGN, COMMUNITY_WELFARE_TASK]),
  };

  setNoticeTree(): void {
    NoticeMgr.Ins.setChildType(COMMUNITY_WELFARE_ENTRANCE, [COMMUNITY_WELFARE_SIGN, COMMUNITY_WELFARE_TASK]);
    ActivityModule.Ins.addCleanup(NoticeMgr.Ins.registerCB(COMMUNITY_WELFARE_SIGN, hasClaimableDay, this));
    ActivityModule.Ins.addCleanup(NoticeMgr.Ins.registerCB(COMMUNITY_WELFARE_TASK, hasClaimableTask, this));
  }
}

@RegisterActConfig(Code.LiveTask)
export class ActConfig339 implements ActConfig<CommunityCode> {
  readonly view = 'GameLiveSteamEntrance';
  readonly moduleInfo = {
    isOpen,
    noticeFunc: (code: CommunityCode) => claimableTasks(code).length > 0,
  };

  setNoticeTree(code: CommunityCode): void {
    NoticeMgr.Ins.setChildType(LIVE_STEAM_ENTRANCE, [LIVE_STEAM_ONCE, NoticeType.makeActivityType(code)]);
    ActivityModule.Ins.addCleanup(
      NoticeMgr.Ins.registerCB(
        LIVE_STEAM_ONCE,
        CommunityWelfareModule.Ins.hasNewStreamToday,
        CommunityWelfareModule.Ins,
      ),
    );
  }
}
