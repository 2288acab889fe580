import { testViews } from './testViews';

await testViews(2);
