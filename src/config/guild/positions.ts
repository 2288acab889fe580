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

/** What a member may do to another one, in the order in which menus offer it. */
export function operationsOn(own: Position, other: Position): readonly Operation[] {
  if (own < Presbyter || own <= other) return [];
  const offers: readonly (readonly [Operation, boolean])[] = [
    [Operation.Transfer, own === President],
    [Operation.AppointVice, own === President && other !== Vice],
    [Operation.AppointPresbyter, own >= Vice && other !== Presbyter],
    [Operation.RelieveVice, other === Vice],
    [Operation.RelievePresbyter, own >= Vice && other === Presbyter],
    [Operation.TickOut, true],
  ];
  return offers.flatMap(([operation, isOffered]) => (isOffered ? operation : []));
}

/** Where an operation leaves the member. */
export const positionAfter: Partial<Record<Operation, Position>> = {
  [Operation.AppointVice]: Vice,
  [Operation.AppointPresbyter]: Presbyter,
  [Operation.RelieveVice]: Ordinary,
  [Operation.RelievePresbyter]: Ordinary,
};

/** Who answers applications. */
export const mayAnswer = (position: Position): boolean => position >= Presbyter;

/** Who changes what the guild shows of itself, and whom it takes. */
export const mayManage = (position: Position): boolean => position >= Vice;
