// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { CallLog } from './callLog/CallLog';
export { TestDriveDeclarationForm } from './declaration/TestDriveDeclarationForm';
export { EnquiryAddFollowup } from './enquiry/EnquiryAddFollowup';
export { FollowupHistory } from './followupHistory/FollowupHistory';
export { EnquiryHistory } from './histories/EnquiryHistory';
export { QuotationHistory } from './histories/QuotationHistory';
export { RemarkHistory } from './histories/RemarkHistory';
export { UnrecordedDrive } from './testDrive/route/UnrecordedDrive';
