import { expect, test } from 'vitest';
import {
  EGuildOperationType_Guild_Enum as Operation,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';
import { getAllowedOperations } from './positions';

const { Transfer, AppointVice, RelieveVice, AppointPresbyter, RelievePresbyter, TickOut } = Operation;
const {
  EGuildPositionTypeOridinary: ordinary,
  EGuildPositionTypePresbyter: elder,
  EGuildPositionTypeVicePresident: vice,
  EGuildPositionTypePresident: leader,
} = Position;

test.each([
  [leader, vice, [Transfer, AppointPresbyter, RelieveVice, TickOut]],
  [leader, elder, [Transfer, AppointVice, RelievePresbyter, TickOut]],
  [leader, ordinary, [Transfer, AppointVice, AppointPresbyter, TickOut]],
  [vice, leader, []],
  [vice, vice, []],
  [vice, elder, [RelievePresbyter, TickOut]],
  [vice, ordinary, [AppointPresbyter, TickOut]],
  [elder, leader, []],
  [elder, vice, []],
  [elder, elder, []],
  [elder, ordinary, [TickOut]],
  [ordinary, leader, []],
  [ordinary, vice, []],
  [ordinary, elder, []],
  [ordinary, ordinary, []],
])(
  'lists the operations that a member with position %i can perform on one with position %i',
  (own, other, operations) => {
    expect(getAllowedOperations(own, other)).toEqual(operations);
  },
);
