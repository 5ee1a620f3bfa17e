// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { DefineTargetsScreen } from './DefineTargetsScreen';
export { ViewPerformance } from './performance/ViewPerformance';
