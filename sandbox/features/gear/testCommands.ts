import { MagicalLO, RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { testCommand } from '#sandbox/common/testCommand';
import type { Triple } from '#sandbox/common/trade';

const all = (type: Entity, rows: Iterable<{ code: number }>, num = 1): Triple[] =>
  Array.from(rows, ({ code }) => [type, code, num]);

testCommand('allNStartArtifact', (_, star: number) =>
  all(
    Entity.EEntityTypeHeroArtifact,
    HeroArtifactLO.store.getValues().filter(({ sectionLevel }) => sectionLevel === star),
  ),
);

testCommand('allRune', (_, level: number) =>
  all(
    Entity.EEntityTypeRune,
    RuneLO.store.getValues().filter((row) => row.level === level),
  ),
);

testCommand('addAllMagical', (_, num: number) => all(Entity.EEntityTypeMagical, MagicalLO.store.getValues(), num));
