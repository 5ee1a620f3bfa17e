import { followupCountOperations } from './counts';
import { type Service } from '@/backend/service';
import { zepService } from '@/backend/services/zep';

export const followupService: Service = backend => zepService(backend, [followupCountOperations]);
