/*
 * Shows the scene and the sentence for one finished interaction, and holds its reward back
 * meanwhile. Opening the panel takes the reward out of the normal flow and keeps the function that
 * releases it; closing calls that function. Opening and closing thus have to stay paired, or the
 * reward would remain held.
 */
import { FriendPetInteractLO } from '#config/tables/friend';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import type { SClientReward_GameDef_S2C as ClientReward } from '#proxy/GameDefProto';
import { EntityDataParser } from '../../../entity/EntityDataParser';
import { FriendPetUtil, SENTENCE_STYLES } from '../FriendPetUtil';
import { InteractionScene, type MasterAndPet } from './InteractionScene';

export interface InteractionResult extends MasterAndPet {
  /** Id of the interaction. */
  readonly id: number;
  /** The player's role in the interaction. */
  readonly identity: Identity;
  readonly reward?: ClientReward;
}

/** Shows how an interaction went. Its reward appears when the panel closes. */
@RefClass
export class FriendPetInteractDetailPanel extends BasePanel<InteractionResult> {
  override readonly skinName = 'friendPet/prefabs/friendPetInteractDetailPanel';
  override openSound = AudioConfig.Squeak;
  /**
   * Does nothing until updateView replaces it, so onClose can call it without a check.
   */
  private releaseReward: (isShown: boolean) => void = () => {};

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView({ id, pet, master, identity, reward }: InteractionResult): void {
    // Comes before the drawing, so the reward is already held when the scene starts. An
    // interaction without a reward passes undefined.
    this.releaseReward = EntityDataParser.Ins.delayReward(reward);
    const { desc1 = '', desc2 = '' } = FriendPetInteractLO.get(id) ?? {};
    this.component('prank', InteractionScene).show(id, { pet, master });
    // The table holds one sentence per role: desc1 addresses the player as master, desc2 as pet.
    // Both names are supplied in either case.
    const template = identity === Identity.Master ? desc1 : desc2;
    const sentence = FriendPetUtil.decorateTips(
      template,
      { pet: pet.name, master: master.name },
      SENTENCE_STYLES.interactionResult,
    );
    this.component('interactTips', RichText).string = sentence;
  }

  override onClose(): void {
    this.releaseReward(true);
  }
}
