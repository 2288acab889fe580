import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/things';
import { UIMgr } from '#core/manager/UIMgr';
import { BagModule } from '#module/bag/BagModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { advance } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { OwnPushes, sendOwnPushes } from './ownPushes';
import { type FeaturePlay, playFeature } from './playFeature';
import { isExtra, sayLess } from './sayLess';

interface Changes {
  /** Both players have come far and are rich. */
  readonly prepare?: (player: Player, other: Player) => void;
  /** Returns what the client knows of the feature. */
  readonly known: () => unknown;
  /** Whether a reload brings something else if the server leaves out fields that only ours has. */
  readonly needsExtra?: boolean;
  /** Requests that change it, in this order. */
  readonly requests: Readonly<Record<string, (play: FeaturePlay) => void>>;
}

const SERVERS = {
  'tells in its answer': undefined,
  'only answers': OwnPushes.Few,
  'tells too late': OwnPushes.Late,
};

const RICHES: Triple[] = [diamonds(5000), [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, 1_000_000]];

const byText = (a: unknown, b: unknown) => (JSON.stringify(a) < JSON.stringify(b) ? -1 : 1);

/** Copies records without who is online, and sorts lists: what arrives again takes another place in them. */
const copyOf = (known: unknown): unknown =>
  JSON.parse(JSON.stringify(known), (name, value) => {
    if (name === 'offlineTime') return undefined;
    return Array.isArray(value) ? value.sort(byText) : value;
  });

/** What the player owns: each cost and each reward counts once. */
const means = () => ({
  money: Object.values(Money).map((code) => (typeof code === 'number' ? WalletModule.Ins.getCurrency(code) : 0)),
  items: BagModule.Ins.allItems.map(({ code }) => [code, BagModule.Ins.getItemNumByID(code)]),
});

/** Declares a test for each kind of server: after each request the client knows the same as after a reload. */
export function testChanges(name: string, { prepare, known, needsExtra, requests }: Changes): void {
  test.each(Object.entries(SERVERS))(`${name}: a reload shows nothing new if the server %s`, async (_, pushes) => {
    // Leaves out what our handlers put into their answers themselves.
    if (pushes === OwnPushes.Few && !needsExtra) sayLess(isExtra);
    const play = playFeature((player, other) => {
      for (const each of [player, other]) {
        advance(each, 60);
        for (const hero of heroesOf(each)) hero.level = 200;
        grant(each, RICHES);
      }
      prepare?.(player, other);
    });
    await play.calm();
    if (pushes !== undefined) sendOwnPushes(pushes);
    for (const [what, request] of Object.entries(requests)) {
      const before = copyOf([known(), means()]);
      request(play);
      await play.calm();
      // What a reward brings counts when its view closes.
      UIMgr.Ins.closeAllViewAndPanel();
      await play.calm();
      const after = copyOf([known(), means()]);
      expect(after, `${what}: ${play.told}`).not.toEqual(before);
      play.enter();
      await play.calm();
      expect(after, what).toEqual(copyOf([known(), means()]));
    }
    play.end();
  });
}
