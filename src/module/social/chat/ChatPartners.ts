import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

export interface ChatPartner {
  readonly playerId: number;
  /** Time of the player's last message, in epoch seconds. */
  readonly dt: number;
}

/** Players for private chats: everyone who has written in any channel. */
export class ChatPartners {
  readonly list: ChatPartner[] = [];
  readonly unreadPartnerIds = new Set<number>();
  /** Players with a private chat. When the list is full, all other players are removed before them. */
  private readonly privatePartners = new Set<number>();
  private readonly baseInfos = new Map<number, BaseInfo_GameDef_S2C>();

  constructor(private readonly maxCount: number) {}

  baseInfoOf(playerId: number): BaseInfo_GameDef_S2C | undefined {
    return this.baseInfos.get(playerId);
  }

  /** Id of the first listed player who shares a private chat with the current player. */
  get firstPrivatePartner(): number | undefined {
    return this.list.find(({ playerId }) => this.privatePartners.has(playerId))?.playerId;
  }

  /** Adds a player at the end of the list. A player who is already listed keeps their position. */
  addOrUpdate(playerId: number, baseInfo: BaseInfo_GameDef_S2C | undefined, dt: number, isPrivate: boolean): void {
    const { list, privatePartners, maxCount } = this;
    if (baseInfo) this.baseInfos.set(playerId, baseInfo);
    if (isPrivate) privatePartners.add(playerId);
    const index = list.findIndex((partner) => partner.playerId === playerId);
    if (index >= 0) list[index] = { playerId, dt: Math.max(dt, list[index].dt) };
    else list.push({ playerId, dt });
    if (list.length <= maxCount) return;
    const partnerWithoutChat = list.find((partner) => !privatePartners.has(partner.playerId));
    this.remove((partnerWithoutChat ?? list[0]).playerId);
  }

  remove(playerId: number): void {
    const index = this.list.findIndex((partner) => partner.playerId === playerId);
    if (index >= 0) this.list.splice(index, 1);
    this.unreadPartnerIds.delete(playerId);
    this.privatePartners.delete(playerId);
    this.baseInfos.delete(playerId);
  }

  clear(): void {
    for (const { playerId } of [...this.list]) this.remove(playerId);
  }
}
