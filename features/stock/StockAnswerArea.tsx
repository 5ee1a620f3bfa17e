import { type ReactNode } from 'react';
import { usePart, type Watched } from '@/core/screen/screenStore';
import { NoRows } from '@/widgets/list/NoRows';
import { Loader } from '@/widgets/states/Loader';

type StockAnswerAreaProps<Data> = {
  answer: Watched<{ data?: Data; isLoading: boolean; failure?: string }>;
  onRetry: () => void;
  children: (data: Data) => ReactNode;
};

/** What was answered, or that it is on its way, or why it can't be told. Nothing while nothing was asked. */
export function StockAnswerArea<Data>({ answer, onRetry, children }: StockAnswerAreaProps<Data>) {
  const { data, isLoading, failure } = usePart(answer, state => state);
  if (isLoading) return <Loader />;
  if (failure) return <NoRows failure={failure} onRetry={onRetry} />;
  return data && children(data);
}
