import { testViews } from './testViews';

await testViews(3);
