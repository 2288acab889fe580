import { Int, jsonText, Text } from '../schema/Column';
import { Unlock } from '../schema/columnTypes';
import { Rewards } from '../schema/entities';
import { pictureIn, rowRef } from '../schema/references';
import { table } from '../schema/table';

/**
 * Condition that unlocks a module. The module id of an activity is 100000 + its code. Modules without a row are always
 * open.
 */
export class UnlockLO extends table({ key: 'moduleId' }, { moduleId: Int, condition: Unlock, rewards: Rewards }) {}

/** How a newly opened module is announced. */
export class ModuleOpenLO extends table(
  { key: 'id' },
  {
    id: Int,
    moduleId: rowRef(() => UnlockLO),
    pic: pictureIn('shuzhi'),
    flyPos: Text,
    flyView: Text,
    isOpen: Int,
    name: Text,
    desc: Text,
    layerId: Int,
  },
) {}

export class ModuleHelpLO extends table(
  { key: 'moduleId' },
  { moduleId: Int, content: jsonText<readonly string[]>() },
) {}

/** Purpose of a shortcut (`WayLO`). */
export enum WayType {
  /** Leads to a place where the player can get an item or a currency. */
  Get = 1,
  /** Leads to a place where the player can become stronger. */
  Strong = 2,
}

/** Shortcuts to other screens of the game, such as those where the player can get an item. */
export class WayLO extends table(
  { key: 'id' },
  { id: Int, name: Text, desc: Text, moduleId: Int, type: Int, params: Text },
) {}

export class MainWayLO extends table({ key: 'id' }, { id: Int }) {}
export class OperationLO extends table({ key: 'id' }, { id: Int }) {}
