import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/things';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { advance } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { OwnPushes, sendOwnPushes } from './ownPushes';
import { type FeaturePlay, playFeature } from './playFeature';

interface Changes {
  /** Both players have come far and are rich. */
  readonly prepare?: (player: Player, other: Player) => void;
  /** Returns what the client knows of the feature. */
  readonly known: () => unknown;
  /** Requests that change it, in this order. */
  readonly requests: Readonly<Record<string, (play: FeaturePlay) => void>>;
}

const SERVERS = {
  'tells in its answer': undefined,
  'only answers': OwnPushes.Few,
  'tells too late': OwnPushes.Late,
};

const RICHES: Triple[] = [diamonds(5000), [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, 1_000_000]];

/** Copies records, and sorts lists: what arrives again takes another place in them. */
const copyOf = (known: unknown): unknown =>
  JSON.parse(JSON.stringify(known), (_, value) =>
    Array.isArray(value) ? value.map((each) => JSON.stringify(each)).sort() : value,
  );

/** Declares a test for each kind of server: after each request the client knows the same as after a reload. */
export function testChanges(name: string, { prepare, known, requests }: Changes): void {
  test.each(Object.entries(SERVERS))(`${name}: a reload shows nothing new if the server %s`, async (_, pushes) => {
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
      const before = copyOf(known());
      request(play);
      await play.calm();
      const after = copyOf(known());
      expect(after, `${what}: ${play.told}`).not.toEqual(before);
      play.enter();
      await play.calm();
      expect(after, what).toEqual(copyOf(known()));
    }
    play.end();
  });
}
