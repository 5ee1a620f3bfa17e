// A row of a follow-up history holds what was done at a time and what was planned then. The screens show, the other way
// round, a plan together with the follow-up that carried it out.

type DrivenVehicle = {
  model?: string;
  variant?: string;
  test_drive_distance?: string | number;
  test_drive_duration?: string | number;
  test_drive_root_image?: string;
};

export type FollowupHistoryRow = DrivenVehicle & {
  _id?: string;
  comments?: string;
  created_at?: string;
  followup_owner_name?: string;
  /** That person's designation */
  designation?: string;
  status?: string;
  lead_status?: string;
  financier_name?: string;
  /** What was done. */
  current_followup_mode?: string;
  current_followup_mode_id?: string;
  current_followup_stage?: string;
  current_followup_stage_id?: string;
  /** What was planned then. */
  next_followup_mode?: string;
  next_followup_mode_id?: string;
  next_followup_stage?: string;
  next_followup_stage_id?: string;
  email_reminder_date?: string | string[];
  test_drive_model_name?: string | null;
  digital_signature?: string;
  /** Each vehicle, when several were driven */
  modelList?: DrivenVehicle[];
};

/** Rows and answer are newest first. The newest shows the plan still open, the oldest the contact without a plan. */
export function pairEnquiryFollowups(newestFirst: FollowupHistoryRow[]): FollowupHistoryRow[] {
  const paired = newestFirst.map((row, at) => ({ ...row, ...doneIn(newestFirst[at - 1]) }));
  const oldest = newestFirst.at(-1);
  return oldest?.current_followup_mode ? [...paired, { ...oldest, ...noPlan }] : paired;
}

function doneIn(row: FollowupHistoryRow = {}) {
  return {
    current_followup_mode: row.current_followup_mode,
    current_followup_mode_id: row.current_followup_mode_id,
    current_followup_stage: row.current_followup_stage,
    current_followup_stage_id: row.current_followup_stage_id,
    created_at: row.created_at,
    model: row.model,
    variant: row.variant,
    test_drive_model_name: row.test_drive_model_name || null,
    test_drive_distance: row.test_drive_distance,
    test_drive_duration: row.test_drive_duration,
    test_drive_root_image: row.test_drive_root_image,
    digital_signature: row.digital_signature,
    modelList: row.modelList,
  };
}

const noPlan = {
  next_followup_mode: 'NA',
  next_followup_mode_id: 'NA',
  next_followup_stage: 'NA',
  next_followup_stage_id: 'NA',
  email_reminder_date: 'NA',
};

/** Rows and answer are newest first. The oldest row, a plan that nothing led to, only lends its plan to the next. */
export function pairPrebookingFollowups(newestFirst: FollowupHistoryRow[]): FollowupHistoryRow[] {
  const paired = newestFirst.slice(0, -1).map((row, at) => ({ ...row, ...plannedIn(newestFirst[at + 1]) }));
  const [newest] = newestFirst;
  return newest?.email_reminder_date ? [{ ...newest, ...notDoneYet }, ...paired] : paired;
}

function plannedIn(row: FollowupHistoryRow = {}) {
  return {
    next_followup_mode: row.next_followup_mode,
    next_followup_mode_id: row.next_followup_mode_id,
    next_followup_stage: row.next_followup_stage,
    next_followup_stage_id: row.next_followup_stage_id,
    email_reminder_date: row.email_reminder_date,
    comments: row.comments,
    lead_status: row.lead_status,
  };
}

const notDoneYet = {
  current_followup_mode: undefined,
  current_followup_mode_id: undefined,
  current_followup_stage: undefined,
  current_followup_stage_id: undefined,
  created_at: undefined,
};
