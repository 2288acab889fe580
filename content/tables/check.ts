import type { TableRows } from '#config/AssetWriter';
import type { Column } from '#config/schema/Column';
import { Costs, type EntityTriple, Rewards } from '#config/schema/entities';
import { type AttrList, Attrs, Creep, type CreepPlace, Creeps, Entities, EntityTriples } from '#config/schema/forms';
import type { Columns, PlainRow, Table } from '#config/schema/table';
import { EquipLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '#config/tables/equip';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { HeroDermaLO, HeroHandbookLO, HeroLO, HeroUpstarCostsLO } from '#config/tables/hero';
import { AttributeDescLO, AvatarLO, ItemLO, ItemTypeLO, PropertyColorLO } from '#config/tables/item';
import { MagicalLO, RuneLO } from '#config/tables/magical';
import { ModuleOpenLO, UnlockLO, WayLO } from '#config/tables/module';
import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import { BuffLO, BuffResLO, CreepLO, SkillBaseLO, SkillEffectLO } from '#config/tables/skill';
import { HangUpChapterLO, HangUpCreepLO, HangUpLO, HangUpTurretLO } from '#config/tables/stage';
import { SummonerDermaLO } from '#config/tables/summoner';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { PictureExists } from '../build/Made';

type Reference = readonly [from: Table, column: string, to: Table];
const refer = <C extends Columns>(from: Table<C>, column: keyof C & string, to: Table): Reference => [from, column, to];

/** Columns that name rows of another table: a code or a list of codes, 0 for none. */
const REFERENCES: readonly Reference[] = [
  refer(HangUpLO, 'chapterID', HangUpChapterLO),
  refer(HangUpLO, 'round', HangUpCreepLO),
  refer(HangUpTurretLO, 'skill', SkillBaseLO),
  refer(CreepLO, 'heroId', HeroLO),
  refer(HeroLO, 'avatarCode', AvatarLO),
  refer(HeroLO, 'normalSkill', SkillBaseLO),
  refer(HeroLO, 'actSkill', SkillBaseLO),
  refer(HeroLO, 'posSkill1', SkillBaseLO),
  refer(HeroLO, 'posSkill2', SkillBaseLO),
  refer(HeroLO, 'posSkill3', SkillBaseLO),
  refer(SkillBaseLO, 'skillEffect', SkillEffectLO),
  refer(SkillEffectLO, 'buff', BuffLO),
  refer(BuffLO, 'type', BuffResLO),
  refer(HeroHandbookLO, 'code', HeroLO),
  refer(HeroUpstarCostsLO, 'code', HeroLO),
  refer(HeroDermaLO, 'code', AvatarLO),
  refer(SummonerDermaLO, 'code', AvatarLO),
  refer(ItemLO, 'type', ItemTypeLO),
  refer(ItemLO, 'jumpCode', WayLO),
  refer(ItemLO, 'goodsId', ShopLO),
  refer(ShopLO, 'type', ShopWorkLO),
  refer(ModuleOpenLO, 'moduleId', UnlockLO),
  refer(EquipUpgradeCostsLO, 'code', EquipLO),
  refer(EquipUpsectionCostsLO, 'code', EquipLO),
  refer(HeroArtifactLO, 'nextCode', HeroArtifactLO),
];

/** Columns that name a picture in a folder. */
const PICTURES: readonly (readonly [table: Table, columns: readonly string[], folder: string])[] = [
  [ItemLO, ['icon'], 'shuzhi'],
  [PropertyColorLO, ['icon'], 'shuzhi'],
  [AvatarLO, ['avatar', 'avatar2', 'avatar3', 'avatarFull', 'dermaPic'], 'shuzhi'],
  [SkillBaseLO, ['iconName'], 'shuzhi/skill'],
  [BuffResLO, ['icon'], 'shuzhi'],
  [ModuleOpenLO, ['pic'], 'shuzhi'],
  [EquipUpsectionCostsLO, ['icon'], 'shuzhi'],
  [RuneLO, ['icon'], 'shuzhi'],
  [MagicalLO, ['icon'], 'shuzhi'],
  [HeroArtifactLO, ['icon', 'iconBig'], 'shuzhi'],
  [GuildIconLO, ['icon'], 'guild/ui/guild'],
  [GuildAvatarLO, ['avatar'], 'guild/ui/guild'],
  [GuildIconLO, ['item_icon'], 'shuzhi'],
  [GuildAvatarLO, ['item_icon'], 'shuzhi'],
];

/** Where the codes of each kind of entity stand. */
const ENTITIES: Partial<Record<number, Table>> = {
  [Entity.EEntityTypeItem]: ItemLO,
  [Entity.EEntityTypeHero]: HeroLO,
  [Entity.EEntityTypeEquip]: EquipLO,
  [Entity.EEntityTypeHeroArtifact]: HeroArtifactLO,
  [Entity.EEntityTypeRune]: RuneLO,
  [Entity.EEntityTypeMagical]: MagicalLO,
  [Entity.EEntityTypeSummonerDerma]: SummonerDermaLO,
  [Entity.EEntityTypeDerma]: HeroDermaLO,
  [Entity.EEntityTypeGuildIcon]: GuildIconLO,
  [Entity.EEntityTypeGuildAvatar]: GuildAvatarLO,
};

type Code = readonly [table: Table, code: unknown];
const entity = ([type, code]: EntityTriple): Code => {
  const table = ENTITIES[type];
  return table ? [table, code] : [PropertyColorLO, `${type}/${code}`];
};

/** Kinds of columns that name rows, and the rows that a value of theirs names. */
const FORMS: readonly (readonly [kinds: readonly Column[], codesOf: (value: never) => Code[]])[] = [
  [[Entities, EntityTriples, Rewards, Costs], (triples: readonly EntityTriple[]) => triples.map(entity)],
  [[Creep], ([creep]: CreepPlace) => [[CreepLO, creep]]],
  [[Creeps], (creeps: readonly CreepPlace[]) => creeps.map(([creep]) => [CreepLO, creep])],
  [[Attrs], (attrs: AttrList) => attrs.map(([attr]) => [AttributeDescLO, attr])],
];

type CodesOf = (value: never) => readonly Code[];

/** The columns of a table that name rows, each with a way to read the names. */
function namingColumns(table: Table): (readonly [column: string, codesOf: CodesOf])[] {
  const direct = REFERENCES.filter(([from]) => from === table).map(([, column, to]) => {
    const codesOf = (value: number | readonly number[]) => [value].flat().map((code): Code => [to, code]);
    return [column, codesOf] as const;
  });
  const inForms = Object.entries(table.columns).flatMap(([column, kind]) => {
    const codesOf = FORMS.find(([kinds]) => kinds.includes(kind))?.[1];
    return codesOf ? [[column, codesOf] as const] : [];
  });
  return [...direct, ...inForms];
}

/** By what others name a row. Currencies and kinds of experience share a table, and their codes. */
const codeOf = (table: Table, row: PlainRow<Columns>): unknown =>
  table.key ? row[table.key] : `${row.type}/${row.code}`;

/** Whatever the rows name and nobody has, each with the place that names it. */
export function checkRows(tables: readonly TableRows[], pictureExists: PictureExists): string[] {
  const codes = new Map(tables.map(({ table, rows }) => [table, new Set(rows.map((row) => codeOf(table, row)))]));
  const exists = ([to, code]: Code) => code === 0 || codes.get(to)?.has(code);
  const faults: string[] = [];
  for (const { table, rows } of tables) {
    const naming = namingColumns(table);
    const pictures = PICTURES.filter(([from]) => from === table);
    rows.forEach((row, i) => {
      const place = `${table.name} ${table.key ? row[table.key] : `row ${i}`}`;
      for (const [column, codesOf] of naming) {
        const lost = row[column] ? codesOf(row[column]).filter((code) => !exists(code)) : [];
        for (const [to, code] of lost) faults.push(`${place}, ${column}: ${to.name} ${code}`);
      }
      for (const [, columns, folder] of pictures) {
        for (const column of columns) {
          const path = `${folder}/${row[column]}`;
          if (!pictureExists(path)) faults.push(`${place}, ${column}: ${path}`);
        }
      }
    });
  }
  return faults;
}
