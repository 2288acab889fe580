import type { PlayerVip_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';

/** VIP level, VIP experience and claimed VIP gifts of the player. */
export class PlayerVipVO {
  vipLevel = 0;
  exp = 0;
  /** By VIP level: 1 if its gift has been claimed. */
  vipGiftGot: number[] = [];

  update({ vipLevel = 0, exp = 0, vipGiftGot }: PlayerVip_PlayerInfo_S2C): void {
    Object.assign(this, { vipLevel, exp, vipGiftGot: [...(vipGiftGot ?? [])] });
  }

  markGiftClaimed(level: number): void {
    this.vipGiftGot[level] = 1;
  }

  clear(): void {
    this.update({});
  }
}
