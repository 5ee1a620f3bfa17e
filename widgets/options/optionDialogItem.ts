/** An action for a record: an entry of its menu, or a button beside the record's name. */
export type OptionDialogItem<Module extends string = string> = {
  label: string;
  /** Identifies the action. */
  module: Module;
  /** Shown as a button outside the menu. */
  isOutOfCTA: boolean;
  /** Disabled while follow-ups are overdue. Only buttons show and respect this. */
  isDisable: boolean;
  testID: string;
  /** An icon that the app doesn't know is left out. */
  icon?: string;
  /** The heading of the entry's group, or "" if it has none. */
  group: string;
};
