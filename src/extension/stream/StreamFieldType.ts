/** Types of values that can be stored. The numbers are saved on players' devices, so they must not change. */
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
