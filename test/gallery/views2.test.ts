import { testViews } from './testViews';

await testViews(1);
