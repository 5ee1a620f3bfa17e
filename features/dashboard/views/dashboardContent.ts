/** Leaves space for the chat button below the last section. All home screens use it. */
export const dashboardContent = { paddingBottom: 50 };
