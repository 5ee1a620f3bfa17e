/** Something that one can do with a record: an entry of its menu, or a button beside the record's name. */
export type OptionDialogItem<Module extends string = string> = {
  label: string;
  /** Names what to do. */
  module: Module;
  /** Stands outside the menu, as a button. */
  isOutOfCTA: boolean;
  /** Locked while follow-ups are overdue. Only buttons show and heed it. */
  isDisable: boolean;
  testID: string;
  /** One that the app doesn't know is left out. */
  icon?: string;
  /** Heading of the entries that it stands with; "" for those without one. */
  group: string;
};
