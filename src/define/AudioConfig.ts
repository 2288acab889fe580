/** The names of the sound effects. */
export enum AudioConfig {
  Tap = 'tap',
  Tab = 'tab',
  Open = 'open',
  Close = 'close',
  Refuse = 'refuse',
  Unlock = 'unlock',
  Coin = 'coin',
  Reward = 'reward',
  LevelUp = 'level_up',
  Weigh = 'weigh',
  Alarm = 'bark_big',
  HeavyBlow = 'hit_critical',
  Ignite = 'ignite',
  Sneeze = 'sneeze',
  Battle_Win = 'battle_win',
  Battle_Fail = 'battle_fail',
}
