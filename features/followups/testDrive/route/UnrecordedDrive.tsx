import { goBack } from '@/core/screen/goBack';
import { TestDriveRouteCapturing } from './TestDriveRouteCapturing';

/** Measures a drive that nothing is recorded of. */
export const UnrecordedDrive = () => <TestDriveRouteCapturing onEnd={goBack} />;
