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
 * Shows the pre-booking form that the market's settings select. It is selected only once: replacing an open form when
 * new settings arrive would lose everything that the user has typed.
 */
export function PrebookingForm() {
  const [kind] = useState(formOfMarket);
  const Form = forms[kind];
  return <Form />;
}
