// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { EditLeadAllocation } from './allocation/EditLeadAllocation';
export { LeadAllocation } from './allocation/LeadAllocation';
export { ReAssignSettings } from './allocation/ReAssignSettings';
export { AssignmentScreen } from './assignment/AssignmentScreen';
export { Enquiry } from './enquiryList/Enquiry';
export { ReplicatedLeadDetailList } from './replicated/ReplicatedLeadDetailList';
export { RequestToLostScreen } from './requestsToLose/RequestToLostScreen';
export { RosterScreen } from './roster/RosterScreen';
export { SmartLeadAssignment } from './smartAssignment/SmartLeadAssignment';
