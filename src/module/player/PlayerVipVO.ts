import type { PlayerVip_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';

/** What the player's purchases have earned. */
export class PlayerVipVO {
  vipLevel = 0;
  exp = 0;
  /** By VIP level: 1 when that level's gift has been taken. */
  vipGiftGot: number[] = [];

  update({ vipLevel = 0, exp = 0, vipGiftGot }: PlayerVip_PlayerInfo_S2C): void {
    Object.assign(this, { vipLevel, exp, vipGiftGot: [...(vipGiftGot ?? [])] });
  }

  noteGift(level: number): void {
    this.vipGiftGot[level] = 1;
  }

  clear(): void {
    this.update({});
  }
}
