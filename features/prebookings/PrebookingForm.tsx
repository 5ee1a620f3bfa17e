import { useState } from 'react';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { CreatePreBookingSimplified } from './onePage/CreatePreBookingSimplified';
import { CreatePrebooking } from './wizard/CreatePrebooking';

/** The market's form. One that is open stays, whatever settings arrive: everything typed would go with it. */
export function PrebookingForm() {
  const [isOnePage] = useState(() => isFeatureEnabledGrowthBook('SIMPLIFIED_PREBOOKING'));
  return isOnePage ? <CreatePreBookingSimplified /> : <CreatePrebooking />;
}
