import type { BtNodeVo } from '#rules/tree/nodeKind';
import { wait } from '#rules/tree/nodes/wait';
import type { ContentFile } from '../build/Made';

/** How skills look. The `label` of a skill's row names its tree; skills without one only show their results. */
export const SKILL_TREES: Readonly<Record<string, BtNodeVo>> = {
  strike: wait({ Duration: 0.17 }),
};

export const skillFiles = (): ContentFile[] => [
  { path: 'resources/skills/data.json', data: JSON.stringify(SKILL_TREES) },
];
