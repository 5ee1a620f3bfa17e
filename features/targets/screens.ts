// What the routes show. A browser gets all of it as one script, when the first of them opens.
export { DefineTargetsScreen } from './DefineTargetsScreen';
export { ViewPerformance } from './performance/ViewPerformance';
