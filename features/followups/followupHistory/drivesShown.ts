import { isOn } from '@/core/settings/remoteSettings';
import { type FollowupHistoryRow } from '@/services/zep/followupPairing';

/**
 * Returns the vehicles that were driven at a follow-up, each with the details of its test drive. All have the same
 * signature, because the customer signs once.
 */
export function drivesShown(entry: FollowupHistoryRow) {
  const { modelList, digital_signature, test_drive_model_name } = entry;
  if (modelList?.length) return modelList.map(drive => ({ ...drive, digital_signature }));
  const ownVehicle = isOn('TEST_DRIVE_VEHICLE') && test_drive_model_name;
  return [{ ...entry, model: ownVehicle || entry.model }];
}

export type DriveShown = ReturnType<typeof drivesShown>[number];
