import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type VehicleStockDetails } from '@/core/store/app';
import { useAppSelector } from '@/core/store/store';

/**
 * Returns the car that the user has picked from the stock for this enquiry. The store contains only the car that was
 * picked last, so this hook remembers its own car in case another car is picked for another enquiry.
 */
export function useStockUnit(): VehicleStockDetails | null {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const handedOver = useAppSelector(({ app }) =>
    app.vehicleStockEnquiryId === id ? app.vehicleStockDetails : null,
  );
  const [unit, setUnit] = useState(handedOver);
  if (handedOver && handedOver !== unit) setUnit(handedOver);
  return unit;
}
