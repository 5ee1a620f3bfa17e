/** Room for the chat button below the last section of every role. */
export const dashboardContent = { paddingBottom: 50 };
