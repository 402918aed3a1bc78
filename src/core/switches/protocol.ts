import { push, request } from "../net/messages";

export const Unveil = { Done: 0, Pending: 1 } as const;

/** The state of the unveils by switch id. A function that is not listed has none. */
export type OpenInfo = Record<number, number>;

export const SwitchPush = {
  /** All the functions that are disabled now; every other one is enabled. */
  switches: push<{ disabled: number[] }>(80),
  /** The chapters whose preview reward has been taken. */
  previewsTaken: push<{ open?: string[] }>(96),
  openInfo: push<OpenInfo>(827),
  /** The functions whose unveil the server has just recorded. */
  unveiled: push<number[]>(921),
};

export const SwitchRequest = {
  previewReward: request<[null, chapter: string]>(89),
  openFunction: request<[null, switchId: number]>(894),
};
