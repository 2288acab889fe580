/*
 * Gives the story view one fixed story to show, 10001.
 */
import type { Samples } from '../views';

export default {
  StoryView: { storyID: 10001 },
} satisfies Samples;
