import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { ClassUtils } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { findSingleton } from '#extension/base/singleton';

// What the home screen reads of features that a build may be without. Each is found by the name of its module, and a
// feature that isn't there answers "closed".

/** How the server describes an activity. */
export interface ActivityInfo {
  /** Epoch seconds. */
  readonly endDt?: number;
  /** JSON. */
  readonly content?: string;
  readonly config?: readonly unknown[];
}

/** How far the player is in an activity; each activity has fields of its own. */
export interface ActivityData {
  readonly targeted?: readonly unknown[];
  readonly amount?: number;
  /** JSON. */
  readonly rewardTargeted?: string;
  readonly oneisget?: unknown;
  readonly twoisget?: unknown;
  readonly threeisget?: unknown;
  readonly lDt?: number;
  readonly timeLimit?: Readonly<Record<string, { readonly endDt: number }>>;
  readonly tasks?: Readonly<Record<string, { readonly code: number | string; readonly targeted?: unknown }>>;
  readonly giftL?: readonly { readonly dt: number }[];
}

export interface Activities {
  isOpen(code: number): boolean;
  getInfo(code: number): ActivityInfo | undefined;
  getData(code: number): ActivityData | undefined;
  getActivityImgByEntrance(entrance: number): { readonly length: number };
  getActivityEndDt(code: number): number;
  openViewByCode(code: number, data?: unknown): void;
}

const noActivities: Activities = {
  isOpen: () => false,
  getInfo: () => undefined,
  getData: () => undefined,
  getActivityImgByEntrance: () => [],
  getActivityEndDt: () => 0,
  openViewByCode: () => {},
};

export const activities = (): Activities => findSingleton<Activities>('ActivityModule') ?? noActivities;

export const isInGuild = (): boolean =>
  findSingleton<{ isJoinGuild(): boolean }>('GuildModule')?.isJoinGuild() ?? false;

export interface GuildWar {
  isGameStart(): boolean;
  isAchieve(): boolean;
  getCurPhaseInfo(): { readonly status: number } | undefined;
  readonly self?: { readonly selfEnrolled?: boolean };
}

/** The phase of a guild war in which guilds enrol and line up. */
export const ADJUST = 3;

/** The player's guild could take part in the war that comes, and doesn't yet. */
export function canEnrolForWar(war = findSingleton<GuildWar>('GuildWarModule')): boolean {
  if (!war?.isGameStart() || war.self?.selfEnrolled) return false;
  return war.getCurPhaseInfo()?.status === ADJUST && war.isAchieve();
}

/** The canyon's present wave. */
export const canyonWave = (): number =>
  findSingleton<{ stageInfo?: { readonly stageId: number } }>('CanyonModule')?.stageInfo?.stageId ?? 1;

export const openShop = (shopType: number): void =>
  findSingleton<{ openByType(wish: { shopType: number }): void }>('ShopMgr')?.openByType({ shopType });

/** Shows what the world says on the strip, unless the host keeps that closed, and broadcasts. The result ends both. */
export function openChat(strip: Node): () => void {
  const isClosed = Boolean(SDKMgr.Ins.getPerformConfig(PerformType.CloseWorldChat, true));
  const Messages = isClosed ? undefined : ClassUtils.getClass<{ init(strip: Node): void }>('ChatMinMsgView');
  strip.active = Messages !== undefined;
  if (Messages) new Messages().init(strip);
  const Broadcasts = ClassUtils.getClass<{ dispose(): void }>('ChatBroadcastMsgView');
  const broadcasts = Broadcasts && new Broadcasts();
  return () => broadcasts?.dispose();
}
