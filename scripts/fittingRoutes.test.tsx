import { getStateFromPath } from 'expo-router/build/fork/getStateFromPath';
import { getMockConfig, getMockContext } from 'expo-router/testing-library';
import { getStateFromPath as getStateFromFittingRoutes } from './fittingRoutes';

const files = getMockContext('./routes').keys();
const paths = files.flatMap(file => {
  const path = file.replace(/^\.|(\/_layout|\/index)?\.tsx?$/g, '').replace('[id]', 'E%201');
  return [path, path.replaceAll(/\/\(.*?\)/g, '')];
});
const config = getMockConfig(files);

test.each([
  [[]],
  [['(protectedStack)', 'my-account']],
  [['(protectedTab)', '(drawer)', '(tabs)', 'dashboard']],
])("from the route %j, the faster route search finds the same screens as the router's own", segments => {
  for (const path of [
    ...paths,
    '/',
    '/nowhere',
    '/nowhere/dashboard',
    '/?from=/dashboard',
    '/draft?id=a/b#top',
    '/draft ',
    '/dra\nft\n',
    '\\enquiry-details\\lead1',
    '/nowhere/../draft',
  ])
    expect([path, getStateFromFittingRoutes(path, config, segments)]).toEqual([
      path,
      getStateFromPath(path, config, segments),
    ]);
});
