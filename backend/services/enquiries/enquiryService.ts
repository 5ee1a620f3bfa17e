import { availabilityOperations } from './availability';
import { sessionOperations } from './session';
import { uploadOperations } from './uploads';
import { type Service } from '@/backend/service';
import { zepService } from '@/backend/services/zep';

export const enquiryService: Service = backend =>
  zepService(backend, [sessionOperations, availabilityOperations, uploadOperations]);
