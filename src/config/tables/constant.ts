import { Int, Text } from '../schema/Column';
import { table } from '../schema/table';

/** Named constants. `constValue` holds a number, a text or JSON, as whoever reads the constant expects. */
export class ConstLO extends table(
  { key: 'constName' },
  { constName: Text, constValue: Text, constValueEx: Int, valueType: Int },
) {}

export class ErrorCodeLO extends table(
  { key: 'errorCode' },
  { errorCode: Int, errorName: Text, errorStr: Text, showServerMsg: Int },
) {}
