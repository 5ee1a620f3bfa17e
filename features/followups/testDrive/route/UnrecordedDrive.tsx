import { goBack } from '@/core/screen/goBack';
import { TestDriveRouteCapturing } from './TestDriveRouteCapturing';

/** A page that measures the time and route of a test drive without saving them. */
export const UnrecordedDrive = () => <TestDriveRouteCapturing onEnd={goBack} />;
