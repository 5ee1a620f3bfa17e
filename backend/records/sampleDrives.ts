import { Config } from '@/core/settings/config';
import { type Lead } from './leads';
import { routeFile, signatureFile } from './sampleUploads';

/**
 * Returns the additional fields of a follow-up that was a test drive. Every other customer drove a second vehicle, too.
 */
export function driveFields(lead: Lead, stage: string, at: number) {
  if (stage !== Config.TEST_DRIVE_ID) return {};
  const drive = {
    model: lead.model,
    variant: lead.variant,
    test_drive_distance: 8 + (at % 7),
    test_drive_duration: 20 + (at % 5) * 5,
    test_drive_root_image: routeFile,
  };
  const second = {
    model: 'Cakra',
    variant: '1.5 Turbo Prima',
    test_drive_distance: 6,
    test_drive_duration: 15,
  };
  return { ...drive, digital_signature: signatureFile, modelList: at % 4 ? [drive, second] : [] };
}
