import { request } from "@/core/net/messages";

export const DailySwitch = { Hub: 373, DayTasks: 143 } as const;
export const DailyTab = { Tasks: 0, Queue: 1, Achievements: 2, Schedule: 3, GloryDeeds: 4 } as const;
export const DailyJump = { Tasks: 720, Queue: 721 } as const;

export const DailyRequest = {
  /** Takes the box of this target, and with it those before it. The player record answers. */
  claimBox: request<[target: number]>(30720),
};
