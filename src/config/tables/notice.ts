/*
 * Describes the rows of four independent text tables: announcement elements, broadcasts, and lines
 * of dialogue with their speaker. No column here is declared as a reference to another table, so
 * `jumpCode` and `npcUrl` are plain texts to the schema.
 */
import { Int, Text } from '../schema/Column';
import { table } from '../schema/table';

/** The game announcement, one row per element. Types: 2 section title, 3 title picture, 4 paragraph. */
export class NNoticeLO extends table({ key: 'code' }, { code: Int, type: Int, point: Int, desc: Text }) {}

/**
 * The key is `type`, so two broadcasts cannot share a type.
 */
export class BroadcastLO extends table(
  { key: 'type' },
  {
    type: Int,
    level: Int,
    priority: Int,
    content: Text,
    param: Text,
    isOpen: Int,
    show: Int,
    condition: Text,
    isRanomd: Int,
    channel: Text,
    colorOffect: Text,
  },
) {}

export class BroadcastLinkLO extends table({ key: 'id' }, { id: Int, desc: Text, jumpCode: Text }) {}
export class BroadcastSentencesLO extends table({ key: 'id' }, { id: Int, desc: Text }) {}

export class StorySubLO extends table(
  { key: 'id' },
  { id: Int, npcName: Text, content: Text, flipX: Int, npcUrl: Text, quality: Int, voice: Text },
) {}
