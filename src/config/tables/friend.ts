import { Int, Text, textOf } from '../schema/Column';
import type { EntityTriple } from '../schema/entities';
import { Codes, Entities } from '../schema/forms';
import { pictureIn } from '../schema/names';
import { table } from '../schema/table';

export class FriendCansLO extends table(
  { key: 'level' },
  {
    level: Int,
    weight: Int,
    poolRewards: Entities,
    /** Seconds; the last is the whole time until the can may be collected. */
    openDts: Codes,
    quickCap: Text,
    name: Text,
    showRewards: Entities,
    icon: pictureIn('friend/ui'),
  },
) {}

/** What masters and pets do to one another. */
export class FriendPetInteractLO extends table(
  { key: 'id' },
  {
    id: Int,
    name: Text,
    /** What the master reads of it, and what the pet does. */
    desc1: Text,
    desc2: Text,
    img: pictureIn('friendPet/ui/interactImg'),
    /** The part of whoever does it. */
    type: Int,
    action: Int,
    weight: Int,
    /** What he reads before. */
    desc3: Text,
    /** The first pool is sure, and its food counts in minutes of the pot. Something of the others comes with luck. */
    poolRewards: textOf<readonly (readonly EntityTriple[])[]>(),
    broadcastType: Int,
  },
) {}

export class FriendPetWorkEndLO extends table({ key: 'type' }, { type: Int, desc1: Text, desc2: Text }) {}

/** The wordings of a pet record, by its kind and the result of its battle, one for each who may read it. */
export class FriendPetRecordLO extends table(
  { key: 'id' },
  { id: Int, type: Int, result: Int, masterDesc: Text, petDesc: Text, otherDesc: Text },
) {}
