import {
  EGuildOperationType_Guild_Enum as Operation,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';

const {
  EGuildPositionTypeOridinary: Ordinary,
  EGuildPositionTypePresbyter: Presbyter,
  EGuildPositionTypeVicePresident: Vice,
  EGuildPositionTypePresident: President,
} = Position;

/** Returns the operations that a guild member is allowed to perform on another member, in the order of the menu. */
export function getAllowedOperations(own: Position, other: Position): readonly Operation[] {
  if (own < Presbyter || own <= other) return [];
  const possibleOperations: readonly (readonly [Operation, boolean])[] = [
    [Operation.Transfer, own === President],
    [Operation.AppointVice, own === President && other !== Vice],
    [Operation.AppointPresbyter, own >= Vice && other !== Presbyter],
    [Operation.RelieveVice, other === Vice],
    [Operation.RelievePresbyter, own >= Vice && other === Presbyter],
    [Operation.TickOut, true],
  ];
  return possibleOperations.flatMap(([operation, isAllowed]) => (isAllowed ? operation : []));
}

/** Position in the guild that a member has after each operation. */
export const positionAfterOperation: Partial<Record<Operation, Position>> = {
  [Operation.AppointVice]: Vice,
  [Operation.AppointPresbyter]: Presbyter,
  [Operation.RelieveVice]: Ordinary,
  [Operation.RelievePresbyter]: Ordinary,
};

/** Whether members of this position can accept or reject applications. */
export const canAnswerApplications = (position: Position): boolean => position >= Presbyter;

/** Whether members of this position can edit the guild's profile and its conditions for joining. */
export const canManageGuild = (position: Position): boolean => position >= Vice;
