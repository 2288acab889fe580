/*
 * Gathers the spoken lines of all stories and writes their trees, keyed by script id, into one
 * JSON file.
 */
import type { ContentFile } from '../build/StepResult';
import village from './village';

const STORIES = [village];

export const STORY_LINES = STORIES.flatMap(({ script }) => script.lines);

const treesByStory = Object.fromEntries(STORIES.map(({ script, tree }) => [script.id, tree]));

export const storyFiles = (): ContentFile[] => [
  { path: 'resources/stories/data.json', data: JSON.stringify(treesByStory) },
];
