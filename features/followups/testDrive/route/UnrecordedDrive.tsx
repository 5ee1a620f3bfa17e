import { goBack } from '@/core/screen/goBack';
import { TestDriveRouteCapturing } from './TestDriveRouteCapturing';

/** Measures a test drive without saving anything. */
export const UnrecordedDrive = () => <TestDriveRouteCapturing onEnd={goBack} />;
