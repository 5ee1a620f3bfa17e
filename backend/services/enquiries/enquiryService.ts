import { availabilityOperations } from './availability';
import { filterOperations } from './filters';
import { leadListOperations } from './leadLists';
import { notificationOperations } from './notifications';
import { sessionOperations } from './session';
import { targetOperations } from './targets';
import { type Service } from '@/backend/service';
import { zepService } from '@/backend/services/zep';

export const enquiryService: Service = backend =>
  zepService(backend, [
    sessionOperations,
    availabilityOperations,
    leadListOperations,
    filterOperations,
    notificationOperations,
    targetOperations,
  ]);
