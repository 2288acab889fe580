import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

export interface ChatPartner {
  readonly playerId: number;
  /** When he said something last. */
  readonly dt: number;
}

/** Those whom the player could talk with in private: whoever has written anywhere. */
export class ChatPartners {
  readonly list: ChatPartner[] = [];
  readonly unread = new Set<number>();
  /** Those who have a private talk with the player stay longer than the others. */
  private readonly intimates = new Set<number>();
  private readonly cards = new Map<number, BaseInfo_GameDef_S2C>();

  constructor(private readonly most: number) {}

  cardOf(playerId: number): BaseInfo_GameDef_S2C | undefined {
    return this.cards.get(playerId);
  }

  /** The first one who has a private talk with the player. */
  get firstIntimate(): number | undefined {
    return this.list.find(({ playerId }) => this.intimates.has(playerId))?.playerId;
  }

  /** One who is known already keeps his place. */
  note(playerId: number, card: BaseInfo_GameDef_S2C | undefined, dt: number, isPrivate: boolean): void {
    const { list, intimates, most } = this;
    if (card) this.cards.set(playerId, card);
    if (isPrivate) intimates.add(playerId);
    const place = list.findIndex((partner) => partner.playerId === playerId);
    if (place >= 0) list[place] = { playerId, dt: Math.max(dt, list[place].dt) };
    else list.push({ playerId, dt });
    if (list.length <= most) return;
    const stranger = list.find((partner) => !intimates.has(partner.playerId));
    this.remove((stranger ?? list[0]).playerId);
  }

  remove(playerId: number): void {
    const place = this.list.findIndex((partner) => partner.playerId === playerId);
    if (place >= 0) this.list.splice(place, 1);
    this.unread.delete(playerId);
    this.intimates.delete(playerId);
    this.cards.delete(playerId);
  }

  clear(): void {
    for (const { playerId } of [...this.list]) this.remove(playerId);
  }
}
