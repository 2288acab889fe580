import { Int, Text, textOf } from '../schema/Column';
import { Rewards } from '../schema/entities';
import { Unlock } from '../schema/forms';
import { pictureIn, rowOf } from '../schema/names';
import { table } from '../schema/table';

/** What opens a module; an activity's module id is 100000 + its code. A module without a row is open. */
export class UnlockLO extends table({ key: 'moduleId' }, { moduleId: Int, condition: Unlock, rewards: Rewards }) {}

/** How a newly opened module is announced. */
export class ModuleOpenLO extends table(
  { key: 'id' },
  {
    id: Int,
    moduleId: rowOf(() => UnlockLO),
    pic: pictureIn('shuzhi'),
    flyPos: Text,
    flyView: Text,
    isOpen: Int,
    name: Text,
    desc: Text,
    layerId: Int,
  },
) {}

export class ModuleHelpLO extends table({ key: 'moduleId' }, { moduleId: Int, content: textOf<readonly string[]>() }) {}

/** What a way is good for. */
export enum WayType {
  /** Getting something. */
  Get = 1,
  /** Becoming stronger. */
  Strong = 2,
}

/** Where the player can go for something. */
export class WayLO extends table(
  { key: 'id' },
  { id: Int, name: Text, desc: Text, moduleId: Int, type: Int, params: Text },
) {}

export class MainWayLO extends table({ key: 'id' }, { id: Int }) {}
export class OperationLO extends table({ key: 'id' }, { id: Int }) {}
