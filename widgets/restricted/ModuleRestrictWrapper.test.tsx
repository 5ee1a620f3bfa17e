import { screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { growthBookClient } from '@/core/settings/flagClient';
import { ModuleRestrictWrapper } from './ModuleRestrictWrapper';

test('if a feature is switched off, its screen shows a notice instead of the feature', () => {
  const Feature = jest.fn(() => null);
  const routes = {
    'emi-calculator': () => (
      <ModuleRestrictWrapper featureName="EMI_CALCULATOR">
        <Feature />
      </ModuleRestrictWrapper>
    ),
  };
  growthBookClient.initSync({ payload: { features: {} } });
  const { unmount } = renderRouter(routes, { initialUrl: '/emi-calculator' });
  expect(screen.getByText('common.topheaders.emiCalculator')).toBeTruthy();
  expect(screen.getByText('common.info.restrictedAccess')).toBeTruthy();
  expect(Feature).not.toHaveBeenCalled();
  unmount();

  growthBookClient.initSync({ payload: { features: { EMI_CALCULATOR: { defaultValue: 1 } } } });
  renderRouter(routes, { initialUrl: '/emi-calculator' });
  expect(Feature).toHaveBeenCalled();
});
