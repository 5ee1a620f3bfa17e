export { CreateEnquiryTab as default } from '@/shell/tabs/CreateEnquiryTab';
