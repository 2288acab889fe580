/*
 * Defines the login exchange that precedes signing in at the game server: the request names the
 * account, device and server, and the answer's role supplies the session key and player id that
 * `LoginGame_LoginGame_C2S` has fields for.
 */
import { bool, int32, int64, json, record, secret, string } from '#extension/socket/Field';
import { serverModule } from './serverModules';

const login = serverModule('Login');

/** The player's role as the login server knows it. */
export class Role_Login_S2C extends login.message({
  sessionkey: secret(string(1)),
  playerId: int64(2),
  name: string(3),
}) {}

/**
 * `ext` has no fixed keys, so `secret` wraps it as a whole, just as it wraps `clientPasswd` and
 * `token`.
 */
export class Login_Login_C2S extends login.message({
  username: string(1),
  osCode: int32(2),
  platform: string(3),
  clientPasswd: secret(string(4)),
  token: secret(string(5)),
  codeVersion: string(6),
  deviceId: string(7),
  serverId: int32(8),
  unitServerId: string(9),
  userAgent: string(10),
  subPlatform: string(11),
  recommendId: int32(12),
  recommendPlatform: string(13),
  /** Additional data from the host's login. */
  ext: secret(json<Record<string, unknown>>(14)),
}) {}

export class LoginR_Login_S2C extends login.message(
  { err: int32(1), newRole: bool(2), role: record(3, () => Role_Login_S2C) },
  { receiveErr: true },
) {}
