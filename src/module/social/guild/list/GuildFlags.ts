import { type FlagPart, isFreeFlagPart } from '#config/guild/flags';
import { TimerManager } from '#core/time/TimerManager';
import { singleton } from '#extension/base/singleton';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { FlagPart_Guild_S2C } from '#proxy/GuildProto';
import { registerStore } from '../../../entity/entityStores';

export interface FlagUnlock {
  readonly isUnlock: boolean;
  /** Time in epoch seconds until which the player has the flag part; 0 if the part never expires. */
  readonly dt: number;
  /** Text that tells the player how to unlock the flag part. */
  readonly tip: string;
}

/** Flag parts that the player has unlocked. */
export class GuildFlags {
  static get Ins(): GuildFlags {
    return singleton(GuildFlags);
  }

  /** Expiry of each part in epoch seconds, 0 for permanent ones. */
  private readonly expiryByPart = new Map<number, number>();

  setParts(parts: Iterable<FlagPart_Guild_S2C>): void {
    this.expiryByPart.clear();
    this.addParts(parts);
  }

  addParts(parts: Iterable<{ readonly code?: number; readonly dt?: number }>): void {
    for (const { code = 0, dt = 0 } of parts) this.expiryByPart.set(code, dt);
  }

  hasPart(code: number): boolean {
    const dt = this.expiryByPart.get(code) ?? -1;
    return dt === 0 || dt > TimerManager.Ins.getServerTime();
  }

  getUnlock(part: FlagPart): FlagUnlock {
    const tip = isFreeFlagPart(part) ? '默认拥有' : part.condition;
    return { isUnlock: isFreeFlagPart(part) || this.hasPart(part.id), dt: this.expiryByPart.get(part.id) ?? 0, tip };
  }
}

for (const type of [Entity.EEntityTypeGuildIcon, Entity.EEntityTypeGuildAvatar] as const) {
  registerStore(type, {
    count: (code) => Number(GuildFlags.Ins.hasPart(code)),
    add: (parts) => GuildFlags.Ins.addParts(parts),
    remove() {},
  });
}
