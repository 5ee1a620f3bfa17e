/** When the vehicle comes, and what is planned until then. */
export const FollowupInformation = () => null;
