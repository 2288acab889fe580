/** The names of the sound effects. */
export enum AudioConfig {
  Tap = 'tap',
  Open = 'open',
  Close = 'close',
  Reward = 'reward',
  LevelUp = 'level_up',
  Battle_Win = 'battle_win',
  Battle_Fail = 'battle_fail',
}
