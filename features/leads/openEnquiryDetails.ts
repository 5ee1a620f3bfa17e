import { openOnce } from '@/core/screen/openOnce';

export const openEnquiryDetails = (id: string) =>
  openOnce({ pathname: '/(protectedStack)/enquiry-details/[id]', params: { id } });
