import type { CardRecord } from "@/advance/shared/CardSystem";
import type { Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";

const SEA_PET_REQUEST = 1032;
export const SeaPetOp = { Activate: 1, OpenBoxes: 2, OpenAll: 3 } as const;

export const SeaPetPush = { stars: push<CardRecord>(1125) };

export const seaPetOperations: Operations = { star: [SEA_PET_REQUEST, SeaPetOp.Activate, "son"] };

export const SeaPetRequest = {
  /** All the boxes of a pet that its food pays for. */
  openBoxes: request<[op: typeof SeaPetOp.OpenBoxes, pet: number]>(SEA_PET_REQUEST),
  openAll: request<[op: typeof SeaPetOp.OpenAll]>(SEA_PET_REQUEST),
};

export const SEA_PET_SWITCH = 31144;
/** The page of the tasks that lead to pets. */
export const PET_TASKS_TAB = 999;
export const SEA_PET_FRAME = "MountSeaPetFrame";

export const SeaPetJump = { pets: 31144, tasks: 31145 } as const;
