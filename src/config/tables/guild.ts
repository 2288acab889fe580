import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { Int, jsonText, Long, Text } from '../schema/Column';
import { Costs, Rewards } from '../schema/entities';
import { pictureIn, rowRef } from '../schema/references';
import { table } from '../schema/table';
import { Attrs } from './attribute';
import { sixCreeps } from './creep';

export class GuildLevelUpgradeLO extends table(
  { key: 'level' },
  {
    level: Int,
    /** Maximum number of members. */
    mLimit: Int,
    exp: Int,
  },
) {}

/** One row for each level of each skill of each profession. */
export class GuildSkillLO extends table(
  { key: 'id' },
  {
    id: Int,
    type: Int,
    /** Skills of the same profession that are required for the first level. */
    condition: jsonText<readonly (readonly [type: number, level: number])[]>(),
    guildLevel: Int,
    level: Int,
    desc: Text,
    costs: Rewards,
    attrAdd: Attrs,
    icon: pictureIn('shuzhi/skill'),
    name: Text,
    professionType: Int,
    zoneBossUnlock: Int,
  },
) {}

export class GuildSkillResetLO extends table({ key: 'num' }, { num: Int, costs: Costs }) {}
export class GuildRandomNameLO extends table({ key: 'id' }, { id: Int, adjective: Text, noun: Text }) {}

export class GuildIconLO extends table(
  { key: 'id', entity: Entity.EEntityTypeGuildIcon },
  {
    id: Int,
    icon: pictureIn('guild/ui/guild'),
    icon_name: Text,
    condition: Text,
    item_icon: pictureIn('shuzhi'),
    desc: Text,
  },
) {}

export class GuildAvatarLO extends table(
  { key: 'id', entity: Entity.EEntityTypeGuildAvatar },
  {
    id: Int,
    avatar: pictureIn('guild/ui/guild'),
    avatar_name: Text,
    condition: Text,
    item_icon: pictureIn('shuzhi'),
    desc: Text,
  },
) {}

/** Guild bosses, numbered in the order in which they are fought. */
export class GuildTranscriptLO extends table(
  { key: 'id' },
  {
    id: Int,
    name: Text,
    ...sixCreeps,
    fightCapacity: Long,
    challengeRewards: Rewards,
    killRewards: Rewards,
    nextId: rowRef((): unknown => GuildTranscriptLO),
  },
) {}

export class GuildTranscriptRankingLO extends table(
  { key: 'id' },
  { id: Int, rankUpper: Int, rankLower: Int, rewards: Rewards },
) {}

export class GuildDailyActNumRewardLO extends table({ key: 'code' }, { code: Int, actNum: Int, rewards: Rewards }) {}
