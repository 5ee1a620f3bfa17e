import { type Service } from '@/backend/service';
import { zepService } from '@/backend/services/zep';
import { availabilityOperations } from './availability';
import { consentOperations } from './consents';
import { documentOperations } from './documents';
import { draftOperations } from './drafts';
import { filterOperations } from './filters';
import { leadAllocationOperations } from './leadAllocation';
import { leadDetailOperations } from './leadDetails';
import { leadExportOperations } from './leadExports';
import { leadListOperations } from './leadLists';
import { leadScoringOperations } from './leadScoring';
import { leadWriteOperations } from './leadWrites';
import { locationOperations } from './locations';
import { masterListOperations } from './masterLists';
import { notificationOperations } from './notifications';
import { oneTimePasswordOperations } from './oneTimePasswords';
import { potentialLeadOperations } from './potentialLeads';
import { prebookingOperations } from './prebookings';
import { sessionOperations } from './session';
import { targetOperations } from './targets';

export const enquiryService: Service = backend =>
  zepService(backend, [
    availabilityOperations,
    consentOperations,
    documentOperations,
    draftOperations,
    filterOperations,
    leadAllocationOperations,
    leadDetailOperations,
    leadExportOperations,
    leadListOperations,
    leadScoringOperations,
    leadWriteOperations,
    locationOperations,
    masterListOperations,
    notificationOperations,
    oneTimePasswordOperations,
    potentialLeadOperations,
    prebookingOperations,
    sessionOperations,
    targetOperations,
  ]);
