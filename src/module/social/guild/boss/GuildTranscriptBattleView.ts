import { RefClass } from '#engine/base/ClassUtils';
import { BattleFrame } from '../../../battle/frame/BattleFrame';

/** The screen of fights against a guild's boss. */
@RefClass
export class GuildTranscriptBattleView extends BattleFrame {
  override skinName = 'guild/prefabs/view/guildTranscriptBattleView';
}
