/*
 * Defines the inventory of runes and decides which slots are open. Players and robots share the
 * same unlock rule, but a player's stage comes from the campaign and a robot's from its initial
 * state.
 */
import { runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { EEntityType_Common_Enum, MODULE_Common_Enum } from '#proxy/CommonProto';
import { RuneListP_Rune_S2C } from '#proxy/RuneProto';
import type { Player } from '#sandbox/core/Player';
import { campaignState } from '../campaign/campaignState';
import { GearInventory, type GearPiece } from './GearInventory';
import { createRobotGear } from './robotGear';

/** Returns the rune slots that are open at a stage. */
const openSlotsAt = (stage: number): number[] =>
  RuneUnlockLO.store.getValues().flatMap(({ pos, condition }) => (stage > condition ? pos : []));

export const isRuneSlotOpen = (player: Player, pos: number): boolean =>
  openSlotsAt(campaignState(player).sectionId).includes(pos);

export const runes = new GearInventory<GearPiece>({
  type: EEntityType_Common_Enum.EEntityTypeRune,
  name: 'rune',
  recordField: 'runes',
  // Runes carry nothing beyond the common piece fields, so there's nothing that could set one
  // apart from others of its code.
  createFields: () => ({}),
  isUnchanged: () => true,
  robotPiecesOf(player) {
    // Robots get a higher rune level every 100 stages, up to 5. Stage 250 gives level 3.
    const level = Math.min(5, 1 + Math.floor(player.initialState.stage / 100));
    const availableRunes = RuneLO.store.getValues().filter((row) => row.level === level);
    const slots = openSlotsAt(player.initialState.stage).map((pos) => ({
      pos,
      fitting: availableRunes.filter(({ type }) => type === runeTypeOfSlot(pos)),
    }));
    // The index already includes the robot's id, so robots differ in their runes. Index 9 and slot
    // 2 with 4 fitting runes pick number 3, as 11 leaves a remainder of 3.
    return createRobotGear(player, MODULE_Common_Enum.Rune, (_, index) =>
      slots.map(({ pos, fitting: fittingRunes }) => ({
        code: fittingRunes[(index + pos) % fittingRunes.length].code,
        pos,
      })),
    );
  },
  pushPieces: (client, runeList) => client.push(RuneListP_Rune_S2C, { runeList }),
});
