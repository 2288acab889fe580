/** Web services of the publisher. */
export enum HostType {
  Center = 0,
  GetServer = 1,
  Login = 2,
  Register = 3,
  Recharge = 4,
  ExchangeCode = 5,
  Resource = 6,
}
