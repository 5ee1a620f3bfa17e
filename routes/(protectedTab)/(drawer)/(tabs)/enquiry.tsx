export { Enquiry as default } from '@/features/leads/enquiryList/Enquiry';
