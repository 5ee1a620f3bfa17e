import { useState } from 'react';
import { isOn } from '@/core/settings/remoteSettings';
import { CreatePreBookingSimplified } from './onePage/CreatePreBookingSimplified';
import { CreateOlderPrebooking, CreatePrebooking } from './wizard/CreatePrebooking';

const forms = { ONE_PAGE: CreatePreBookingSimplified, NEWER: CreatePrebooking, OLDER: CreateOlderPrebooking };

function formOfMarket(): keyof typeof forms {
  if (isOn('SIMPLIFIED_PREBOOKING')) return 'ONE_PAGE';
  return isOn('PREBOOKING_V3') ? 'NEWER' : 'OLDER';
}

/**
 * Shows the pre-booking form of the market. An open form isn't replaced when new settings arrive, otherwise everything
 * that was typed would be lost.
 */
export function PrebookingForm() {
  const [kind] = useState(formOfMarket);
  const Form = forms[kind];
  return <Form />;
}
