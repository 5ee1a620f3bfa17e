import { type Service } from '@/backend/service';
import { zepService } from '@/backend/services/zep';
import { followupCountOperations } from './counts';
import { followupOperations } from './followups';
import { statusOperations } from './statuses';

export const followupService: Service = backend =>
  zepService(backend, [followupCountOperations, followupOperations, statusOperations]);
