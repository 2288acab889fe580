import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, json, jsonText, Text } from '../schema/Column';
import { Codes, Entities } from '../schema/columnTypes';
import { pictureIn, rowNamesOf, rowRef } from '../schema/references';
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
    type: rowRef(() => ItemTypeLO),
    subType: Int,
    useLevel: Int,
    /**
     * Contents of a box. If players can combine the item, this is the result, followed by the number of items needed.
     */
    effect: Entities,
    color: Int,
    maxNum: Int,
    expire: Int,
    useType: Int,
    desc: Text,
    showInPropWarehouse: Int,
    indexInPropWarehouse: Int,
    maxUseOnce: Int,
    /** Codes of the shortcuts (`WayLO`) to places where the player can get the item. */
    jumpCode: jsonText(rowNamesOf(() => WayLO)),
    moduleId: Int,
    timeLimitType: Int,
    batchType: Int,
    goodsId: rowRef(() => ShopLO),
  },
) {}

export class ItemTypeLO extends table({ key: 'type' }, { type: Int, desc: Text }) {}

/**
 * Currencies and kinds of experience. Currencies must come first: their codes also occur among the kinds of experience,
 * and the first matching row is used.
 */
export class PropertyColorLO extends listTable({
  type: Int,
  code: Int,
  num: Int,
  color: Int,
  icon: pictureIn('shuzhi'),
  name: Text,
  shortDesc: Text,
  desc: Text,
  /** Modules in which the player can get the currency. */
  modules: Codes,
  /** Set to "1" if rewards of this kind are shown in a short message instead of the reward view. */
  showType: Text,
}) {}

/** Art of heroes, skins and the leader. */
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
    /** Scale in percent. */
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

/** Mail templates. {0}, {1} and so on in a text stand for the mail's properties. */
export class MailLO extends table(
  { key: 'key' },
  { key: Int, theme: Text, content: Text, name: Text, platform: Text },
) {}

export class PlayerLevelUpgradeLO extends table(
  { key: 'level' },
  {
    level: Int,
    /** Experience needed to get from this level to the next. */
    exp: Int,
  },
) {}

export class ResChangeLO extends table({ key: 'id' }, { id: Int }) {}
