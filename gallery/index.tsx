import { type Href, Link } from 'expo-router';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { Text } from '@/widgets/theme/Text';

/** The pages of the gallery, one for each family of widgets. For example, the page /inputs is in gallery/inputs.tsx. */
const pages = [
  'basics',
  'details',
  'modals',
  'options',
  'inputs',
  'dropdowns',
  'table',
  'pickers',
  'media',
  'vehicles',
  'form',
  'smallest-form',
  'lists',
  'states',
] as const;

export default function GalleryIndex() {
  return (
    <ScrollViewWrapper contentContainerStyle={{ padding: 20, gap: 20 }}>
      {pages.map(page => (
        <Link key={page} href={`/${page}` as Href}>
          <Text variant="h2">{page}</Text>
        </Link>
      ))}
    </ScrollViewWrapper>
  );
}
