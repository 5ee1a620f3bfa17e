/** The URL parameters of a follow-up page, which name the lead */
export type FollowupRoute = { id: string; enquiry_id?: string };
