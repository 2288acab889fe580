import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, json, Text, textOf } from '../schema/Column';
import { Codes, Entities } from '../schema/forms';
import { pictureIn, rowOf, rowsOf } from '../schema/names';
import { listTable, table } from '../schema/table';
import { WayLO } from './module';
import { ShopLO } from './shop';

export class ItemLO extends table(
  { key: 'id', entity: Entity.EEntityTypeItem },
  {
    id: Int,
    name: Text,
    icon: pictureIn('shuzhi'),
    activityCode: Int,
    sellRewards: Entities,
    type: rowOf(() => ItemTypeLO),
    subType: Int,
    useLevel: Int,
    /** What a box holds. For an item to be combined: what becomes of it, then how many it takes. */
    effect: Entities,
    color: Int,
    maxNum: Int,
    expire: Int,
    useType: Int,
    desc: Text,
    showInPropWarehouse: Int,
    indexInPropWarehouse: Int,
    maxUseOnce: Int,
    /** Codes of the ways (`WayLO`) that lead to the item. */
    jumpCode: textOf(rowsOf(() => WayLO)),
    moduleId: Int,
    timeLimitType: Int,
    batchType: Int,
    goodsId: rowOf(() => ShopLO),
  },
) {}

export class ItemTypeLO extends table({ key: 'type' }, { type: Int, desc: Text }) {}

/** Currencies and kinds of experience. Currencies come first: their loader takes the first row of a code. */
export class PropertyColorLO extends listTable({
  type: Int,
  code: Int,
  num: Int,
  color: Int,
  icon: pictureIn('shuzhi'),
  name: Text,
  shortDesc: Text,
  desc: Text,
  /** Of the features that give it. */
  modules: Codes,
  /** "1": a reward of it is told in a pop-up, not in the reward view. */
  showType: Text,
}) {}

/** The art of heroes, skins and the summoner. */
export class AvatarLO extends table(
  { key: 'code' },
  {
    code: Int,
    name: Text,
    avatar: pictureIn('shuzhi'),
    avatar2: pictureIn('shuzhi'),
    avatar3: pictureIn('shuzhi'),
    desc: Text,
    model: Text,
    /** In percent. */
    size: Int,
    type: Int,
    subtype: Int,
    avatarFull: pictureIn('shuzhi'),
    dermaColor: Int,
    dermaPic: pictureIn('shuzhi'),
    isMulTex: Int,
    /** Names of voice lines. */
    talks: json<string[]>(),
  },
) {}

export class NameLO extends table({ key: 'id' }, { id: Int, adjective: Text, noun: Text }) {}

/** Templates of mails. In a text, {0}, {1} and so on stand for the properties that the mail brings. */
export class MailLO extends table(
  { key: 'key' },
  { key: Int, theme: Text, content: Text, name: Text, platform: Text },
) {}

export class PlayerLevelUpgradeLO extends table(
  { key: 'level' },
  {
    level: Int,
    /** Experience that leads from this level to the next. */
    exp: Int,
  },
) {}

export class ResChangeLO extends table({ key: 'id' }, { id: Int }) {}
