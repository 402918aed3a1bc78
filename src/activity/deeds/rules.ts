declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** What the player has done since the activity began, by kind of deed. */
    deeds?: Partial<Record<number, number>>;
  }
}

/** What the tasks of activities ask for: the `p6` of a tier's condition. Its `p3` is the day from which it counts. */
export const Deed = { Login: 1, Charge: 2, Task: 3, Boss: 4, Refine: 5, Draw: 6 } as const;
export type Deed = (typeof Deed)[keyof typeof Deed];
