import { tableRows } from '#config/AssetWriter';
import { StorySubLO } from '#config/tables/notice';
import { STORY_LINES } from '../../stories';

export default [tableRows(StorySubLO, STORY_LINES)];
