import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CommunityCode } from '#rules/activities/community';

const HOST_SWITCHES: Readonly<Record<CommunityCode, PerformType>> = {
  [Code.GameCommunityTask]: PerformType.CommunityWelfareEntrance,
  [Code.LiveTask]: PerformType.LiveSteam,
};

/** Whether the host has the feature that an activity needs: a community or live streaming. */
export const isSupportedByHost = (code: CommunityCode): boolean => SDKMgr.Ins.isSwitchOn(HOST_SWITCHES[code]);
