import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { type ServiceResult } from '@/services/serviceResult';
import { Button } from '@/widgets/buttons/Button';
import { Figure } from '@/widgets/figures/Figure';
import { createFigures } from '@/widgets/figures/figures';
import { FiguresErrorNotice } from '@/widgets/figures/FiguresErrorNotice';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useResource } from '@/widgets/resource/useResource';
import { ErrorBoundary } from '@/widgets/states/ErrorBoundary';
import { NoInternet } from '@/widgets/states/NoInternet';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';

type Answer = ServiceResult<string>;

const price: Answer = { error: false, data: 'IDR 250,000,000' };
const refusal: Answer = { error: true, message: 'The price could not be loaded.' };

const never = () => new Promise<Answer>(() => {});

/** Creates a fake request. Each call returns the next of the given results; further calls return the last one. */
function answers(...given: Answer[]) {
  const left = [...given];
  return async () => (left.length > 1 ? left.shift() : left[0]) ?? refusal;
}

/**
 * Shows what users see while content is loading, if it was refused, is outdated or can't be rendered, and if there is
 * no network.
 */
export default function States() {
  return (
    <ScrollViewWrapper contentContainerStyle={[globalStyles.padding(), globalStyles.largeGap]}>
      <Price read={never} title="ResourceView, on its way" />
      <Price read={answers(refusal, price)} title="ResourceView, refused" />
      <Price isAskedTwice read={answers(price, refusal)} title="ResourceView, not renewed" />
      <Titled title="Figure: answered, on its way, refused">
        <Figures />
      </Titled>
      <Titled title="ErrorBoundary">
        <Breakable />
      </Titled>
      <Titled title="NoInternet">
        <NoInternet />
      </Titled>
    </ScrollViewWrapper>
  );
}

const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={globalStyles.smallGap}>
    <Text weight="bold">{title}</Text>
    {children}
  </View>
);

type PriceProps = { title: string; read: () => Promise<Answer>; isAskedTwice?: boolean };

function Price({ title, read, isAskedTwice }: PriceProps) {
  const resource = useResource(read);
  useEffect(() => {
    if (isAskedTwice) void resource.requireData().then(resource.reload);
  }, [isAskedTwice, resource]);
  return (
    <Titled title={title}>
      <ResourceView of={resource}>{text => <Text>{text}</Text>}</ResourceView>
    </Titled>
  );
}

function Figures() {
  const [figures] = useState(() => createFigures<'leads' | 'bookings' | 'deliveries'>());
  const loadDeliveries = (answer: Answer) => figures.load('deliveries', Promise.resolve(answer));
  useEffect(() => {
    void figures.load('leads', Promise.resolve(price));
    void figures.load('bookings', never());
    void figures.load('deliveries', Promise.resolve(refusal));
  }, [figures]);
  return (
    <>
      <FiguresErrorNotice figures={figures} onRetry={() => loadDeliveries(price)} />
      <View style={[globalStyles.flexRow, globalStyles.largeGap]}>
        {(['leads', 'bookings', 'deliveries'] as const).map(name => (
          <Figure figures={figures} key={name} names={[name]}>
            <Text>12 {name}</Text>
          </Figure>
        ))}
      </View>
    </>
  );
}

function Breakable() {
  const [isBroken, setBroken] = useState(false);
  return (
    <ErrorBoundary>
      <Button onPress={() => setBroken(true)}>Break this</Button>
      {isBroken && <Undrawable />}
    </ErrorBoundary>
  );
}

function Undrawable(): ReactNode {
  throw new Error('This part of the gallery is meant to fail');
}
