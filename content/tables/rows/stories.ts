import { rows } from '#config/AssetWriter';
import { StorySubLO } from '#config/tables/notice';
import { STORY_LINES } from '../../stories';

export default [rows(StorySubLO, STORY_LINES)];
