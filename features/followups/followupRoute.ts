/** The lead, as the address of a follow-up's page names it */
export type FollowupRoute = { id: string; enquiry_id?: string };
