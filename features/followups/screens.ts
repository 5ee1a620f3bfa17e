// What the routes show. A browser gets all of it as one script, when the first of them opens.
export { CallLog } from './callLog/CallLog';
export { TestDriveDeclarationForm } from './declaration/TestDriveDeclarationForm';
export { EnquiryAddFollowup } from './enquiry/EnquiryAddFollowup';
export { FollowupHistory } from './followupHistory/FollowupHistory';
export { EnquiryHistory } from './histories/EnquiryHistory';
export { QuotationHistory } from './histories/QuotationHistory';
export { RemarkHistory } from './histories/RemarkHistory';
export { UnrecordedDrive } from './testDrive/route/UnrecordedDrive';
