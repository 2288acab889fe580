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
    /** Time until the player can collect the can, in seconds. Only the last entry is used. */
    openDts: Codes,
    quickCap: Text,
    name: Text,
    showRewards: Entities,
    icon: pictureIn('friend/ui'),
  },
) {}

/** Interactions between a player and a pet. A pet is another player whom this player has caught. */
export class FriendPetInteractLO extends table(
  { key: 'id' },
  {
    id: Int,
    name: Text,
    /** Text about the interaction for the player who owns the pet. */
    desc1: Text,
    /** Text about the interaction for the pet. */
    desc2: Text,
    img: pictureIn('friendPet/ui/interactImg'),
    /** Role of the player who can start the interaction: master or pet. */
    type: Int,
    action: Int,
    weight: Int,
    /** Text that the acting player reads before the interaction. */
    desc3: Text,
    /**
     * Lists of rewards. The player always gets the first list, in which food is in minutes of idle production. With
     * some luck, the player also gets an item from the other lists.
     */
    poolRewards: jsonText<readonly (readonly EntityTriple[])[]>(),
    broadcastType: Int,
  },
) {}

export class FriendPetWorkEndLO extends table({ key: 'type' }, { type: Int, desc1: Text, desc2: Text }) {}

/**
 * Texts for the history of a pet, by kind of event and fight result: one for the master, one for the pet and one for
 * all others.
 */
export class FriendPetRecordLO extends table(
  { key: 'id' },
  { id: Int, type: Int, result: Int, masterDesc: Text, petDesc: Text, otherDesc: Text },
) {}
