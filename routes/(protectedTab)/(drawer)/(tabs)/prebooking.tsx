export { Prebooking as default } from '@/features/prebookings/list/Prebooking';
