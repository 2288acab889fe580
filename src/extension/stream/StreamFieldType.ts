/** The kinds of values that can be written. The numbers are stored on players' devices. */
export enum StreamFieldType {
  Null = 0,
  Boolean = 1,
  Number = 2,
  String = 3,
  List = 4,
  Array = 5,
  Dictionary = 6,
  Object = 7,
}
