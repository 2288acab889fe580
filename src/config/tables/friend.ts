import { Int, jsonText, Text } from '../schema/Column';
import { Codes, Entities } from '../schema/columnTypes';
import type { EntityTriple } from '../schema/entities';
import { pictureIn } from '../schema/references';
import { table } from '../schema/table';

export class FriendCansLO extends table(
  { key: 'level' },
  {
    level: Int,
    weight: Int,
    poolRewards: Entities,
    /** In seconds. The last value is the total time until the can may be collected. */
    openDts: Codes,
    quickCap: Text,
    name: Text,
    showRewards: Entities,
    icon: pictureIn('friend/ui'),
  },
) {}

/** Interactions between masters and their pets. */
export class FriendPetInteractLO extends table(
  { key: 'id' },
  {
    id: Int,
    name: Text,
    /** Text about the interaction for the master. `desc2` is the text for the pet. */
    desc1: Text,
    desc2: Text,
    img: pictureIn('friendPet/ui/interactImg'),
    /** Role of the player who can start the interaction: master or pet. */
    type: Int,
    action: Int,
    weight: Int,
    /** Text that the acting player reads before the interaction. */
    desc3: Text,
    /**
     * Pools of rewards. The first one is always paid, and its food is in minutes of the pot's production. One item of
     * the others is added by chance.
     */
    poolRewards: jsonText<readonly (readonly EntityTriple[])[]>(),
    broadcastType: Int,
  },
) {}

export class FriendPetWorkEndLO extends table({ key: 'type' }, { type: Int, desc1: Text, desc2: Text }) {}

/** Texts of pet records by kind and fight result: for the master, for the pet and for all others. */
export class FriendPetRecordLO extends table(
  { key: 'id' },
  { id: Int, type: Int, result: Int, masterDesc: Text, petDesc: Text, otherDesc: Text },
) {}
