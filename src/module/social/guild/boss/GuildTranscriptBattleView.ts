import { RefClass } from '#engine/base/ClassUtils';
import { BattleFrame } from '../../../battle/frame/BattleFrame';

/** The screen of fights against a guild's boss. */
@RefClass
export class GuildTranscriptBattleView extends BattleFrame {
  override readonly skinName = 'guild/prefabs/view/guildTranscriptBattleView';
}
