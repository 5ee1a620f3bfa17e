import { followupCountOperations } from './counts';
import { followupOperations } from './followups';
import { statusOperations } from './statuses';
import { type Service } from '@/backend/service';
import { zepService } from '@/backend/services/zep';

export const followupService: Service = backend =>
  zepService(backend, [followupCountOperations, followupOperations, statusOperations]);
